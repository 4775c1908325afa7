#pragma once
#include "events/dialogs/QuestionDialog.h"

class Scrubber;

// How much shall it be? A slider, and in words what the amount stands for, if it
// stands for anything.
class ScrubberDialog : public QuestionDialog {
public:
    explicit ScrubberDialog(std::shared_ptr<Question> question);

private:
    void onChange();

    std::shared_ptr<Scrubber> _scrubber;
    std::shared_ptr<TextField> _band;
};
