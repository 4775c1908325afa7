#pragma once
#include "events/dialogs/QuestionDialog.h"

class Scrubber;

// How much shall it be? The amount stands between the lowest and the highest, and
// follows the finger on the slider below. Where it stands for something, it says
// so: "Hawker Centre", "Bali".
class AmountDialog : public QuestionDialog {
public:
    explicit AmountDialog(std::shared_ptr<Question> question);

private:
    std::shared_ptr<Scrubber> makeSlider(bool hasZones) const;
    std::string write(int amount) const;
    void onChange();

    std::shared_ptr<Scrubber> _slider;
    std::shared_ptr<TextField> _amount, _band, _effect;
};
