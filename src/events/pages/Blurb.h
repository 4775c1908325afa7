#pragma once
#include "stage/Container.h"

class RoundedQuad;
class TextField;

// A dark bubble that explains a word. A tap on it, or an empty text, closes it.
class Blurb : public Container {
public:
    explicit Blurb(uint32_t color = 0x502B23, double maxWidth = 160);

    void setText(const std::string& text);

private:
    const double _maxWidth;
    std::shared_ptr<RoundedQuad> _panel;
    std::shared_ptr<TextField> _text;
};
