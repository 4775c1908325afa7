#include "velos/MonthScrubber.h"

#include "stage/TextField.h"

MonthScrubber::MonthScrubber(int min, int max, int step, int value, double fontSize, int shift)
    : Scrubber(min, max, step, value, fontSize, shift)
{
    setHideValueLabel(true);
    formatLabels();
}

std::string MonthScrubber::getValueToText(int value)
{
    const int years = int(std::floor(value / 12.0)), months = value % 12;
    std::string text;
    if (years > 0)
        text += std::to_string(years) + (years > 1 ? " yrs " : " yr ");
    if (months > 0)
        text += std::to_string(months) + (months > 1 ? " mths" : " mth");
    return text;
}

void MonthScrubber::formatLabel(TextField& label, int months)
{
    label.setText(getValueToText(months));
}
