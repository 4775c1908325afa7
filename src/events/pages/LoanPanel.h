#pragma once
#include "stage/Container.h"

class FigureSlider;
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
    void write(const Terms& terms);

private:
    const int _minYears;
    std::shared_ptr<FigureSlider> _percentage, _years;
    std::shared_ptr<TextField> _downPayment, _amount, _installment;
};
