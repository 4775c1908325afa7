#pragma once
#include "velos/Scrubber.h"

// How long to pay back a loan: counts months and writes years.
class MonthScrubber : public Scrubber {
public:
    MonthScrubber(int min, int max, int step, int value, double fontSize = 16, int shift = 0);

    static std::string getValueToText(int months); // "2 yrs 1 mth"

protected:
    void formatLabel(TextField& label, int months) override;
};
