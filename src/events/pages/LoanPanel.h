#pragma once
#include "stage/Container.h"

class Blurb;
class FigureSlider;
class RoundedQuad;
class TextField;

// How much will you borrow, and for how long? Two sliders, and beside them what
// follows from them. It works nothing out: it tells what was chosen, and is told
// what to write.
class LoanPanel : public Container {
public:
    struct Terms {
        int percentage, years;
        int downPayment, amount, installment;
    };

    LoanPanel(int minYears, int maxYears, const Terms& terms);

    Signal<int>& percentageSignal(); // the player moved a slider
    Signal<int>& yearsSignal();

    // A dearer thing is lent less on. What was chosen above the limit becomes it.
    void setLimits(int maxPercentage, int maxYears);
    // The knob goes where the bank allows it to.
    void write(const Terms& terms);
    void explain(const std::string& limit); // of the loan, for a moment
    void refuse(const std::string& why); // to lend at all: both sliders are locked

private:
    // A caption, and its amount at the other end of the line.
    struct Result {
        std::shared_ptr<TextField> caption, figure;
        void write(int amount) const;
    };
    Result addResult(const char* caption, double y);

    const int _minYears;
    std::shared_ptr<FigureSlider> _percentage, _years;
    Result _downPayment, _amount;
    std::shared_ptr<RoundedQuad> _plate; // with the installment
    std::shared_ptr<TextField> _caption, _installment;
    std::shared_ptr<Blurb> _blurb;
};
