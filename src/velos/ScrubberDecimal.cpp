#include "velos/ScrubberDecimal.h"

#include "base/Money.h"

#include <stdexcept>

namespace {

int power(int places)
{
    return places > 0 ? int(std::lround(std::pow(10, places))) : 1;
}

// 0.29 times 100 is a little less than 29.
int scaled(double number, int divisor)
{
    return clampToInt(number * divisor + std::copysign(1e-6, number));
}

}

ScrubberDecimal::ScrubberDecimal(
    int decimalPlaces, double min, double max, double step, double value, double fontSize, int shift)
    : Scrubber(scaled(min, power(decimalPlaces)), scaled(max, power(decimalPlaces)), scaled(step, power(decimalPlaces)),
        scaled(value, power(decimalPlaces)), fontSize, shift)
    , _divisor(power(decimalPlaces))
{
    formatLabels();
}

void ScrubberDecimal::init(int min, int max, int step, int value)
{
    if (_divisor > 1)
        throw std::logic_error("Please use reinit method instead, as the init method does not accept decimal values.");
    Scrubber::init(min, max, step, value);
}

void ScrubberDecimal::reinit(double min, double max, double step, double value)
{
    Scrubber::init(scaled(min, _divisor), scaled(max, _divisor), scaled(step, _divisor), scaled(value, _divisor));
}

double ScrubberDecimal::getValue() const
{
    return double(value()) / _divisor;
}

void ScrubberDecimal::setValue(double value)
{
    Scrubber::setValue(scaled(value, _divisor));
}

void ScrubberDecimal::formatLabel(TextField& label, int number)
{
    writeLabel(label, double(number) / _divisor);
}
