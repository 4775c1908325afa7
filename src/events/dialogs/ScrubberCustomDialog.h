#pragma once
#include "events/dialogs/QuestionDialog.h"

class ScrubberCustom;

// How much shall it be, between plain and lavish? The amount says what it buys:
// "Hawker Centre", "Bali".
class ScrubberCustomDialog : public QuestionDialog {
public:
    explicit ScrubberCustomDialog(std::shared_ptr<Question> question);

private:
    void onChange();

    std::shared_ptr<ScrubberCustom> _scrubber;
    std::shared_ptr<TextField> _band, _amount, _effect;
};
