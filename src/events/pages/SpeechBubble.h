#pragma once
#include "stage/Container.h"

class TextField;

// What somebody says over their head. A tap anywhere is enough to go on.
class SpeechBubble : public Container {
public:
    SpeechBubble();

    // The player speaks on the left, the visitor on the right.
    void init(const std::string& text, int direction);

private:
    std::shared_ptr<DisplayObject> _bubble;
    std::shared_ptr<TextField> _text;
};
