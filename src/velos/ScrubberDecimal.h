#pragma once
#include "velos/Scrubber.h"

// A scrubber for rates like 0.05%. Inside it counts in whole steps of the last
// decimal: so do its limits.
class ScrubberDecimal : public Scrubber {
public:
    ScrubberDecimal(
        int decimalPlaces, double min, double max, double step, double value, double fontSize = 16, int shift = 0);

    void init(int min, int max, int step, int value) override; // only without decimals
    void reinit(double min, double max, double step, double value);

    double getValue() const;
    void setValue(double value);

protected:
    void formatLabel(TextField& label, int number) override;

private:
    int _divisor;
};
