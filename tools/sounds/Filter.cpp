/*
 * Makes second-order filters and runs sound through them, one sample per call. The makers turn a
 * corner in hertz into five factors, already divided by the sixth. A filter also carries two
 * values from sample to sample, so each channel needs its own.
 */
#include "Filter.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

// The common second-order shapes, from the cosine and the width of their corner.
struct Corner {
    Corner(double hertz, double q)
    {
        // Corners are held at 19845 Hz, below half the sample rate, where the shapes break down.
        const double turn = 2 * std::numbers::pi * std::min(hertz, RATE * 0.45) / RATE;
        cosine = std::cos(turn);
        width = std::sin(turn) / (2 * q);
    }
    double cosine, width;
};

} // namespace

Filter Filter::lowPass(double hertz, double q)
{
    return oneSided(hertz, q, 1);
}

Filter Filter::highPass(double hertz, double q)
{
    return oneSided(hertz, q, -1);
}

// Lets through what lies below the corner (1) or above it (-1).
Filter Filter::oneSided(double hertz, double q, int side)
{
    const Corner c(hertz, q);
    const double a0 = 1 + c.width;
    Filter f;
    // Low sounds pass unchanged for 1; for -1 the three factors add up to 0, which silences a
    // constant input.
    f._b0 = f._b2 = (1 - side * c.cosine) / 2 / a0;
    f._b1 = side * (1 - side * c.cosine) / a0;
    f._a1 = -2 * c.cosine / a0;
    f._a2 = (1 - c.width) / a0;
    return f;
}

Filter Filter::bandPass(double hertz, double q)
{
    const Corner c(hertz, q);
    const double a0 = 1 + c.width;
    Filter f;
    f._b0 = c.width / a0;
    f._b1 = 0;
    f._b2 = -f._b0;
    f._a1 = -2 * c.cosine / a0;
    f._a2 = (1 - c.width) / a0;
    return f;
}

Filter Filter::highShelf(double hertz, double q, double decibels)
{
    const Corner c(hertz, q);
    // Divided by 40, not 20, because the gain works twice: 12 decibels give about 2 here and 4 for
    // the highest pitches.
    const double gain = std::pow(10, decibels / 40);
    const double slope = 2 * std::sqrt(gain) * c.width;
    const double a0 = (gain + 1) - (gain - 1) * c.cosine + slope;
    Filter f;
    f._b0 = gain * ((gain + 1) + (gain - 1) * c.cosine + slope) / a0;
    f._b1 = -2 * gain * ((gain - 1) + (gain + 1) * c.cosine) / a0;
    f._b2 = gain * ((gain + 1) + (gain - 1) * c.cosine - slope) / a0;
    f._a1 = 2 * ((gain - 1) - (gain + 1) * c.cosine) / a0;
    f._a2 = ((gain + 1) - (gain - 1) * c.cosine - slope) / a0;
    return f;
}

double Filter::operator()(double in)
{
    const double out = _b0 * in + _z1;
    // Uses the old second value, so it must come before the next line.
    _z1 = _b1 * in - _a1 * out + _z2;
    _z2 = _b2 * in - _a2 * out;
    return out;
}

void Filter::turnInto(const Filter& other)
{
    // Without the kept values a change of shape in mid-sound would click.
    const double z1 = _z1, z2 = _z2;
    *this = other;
    _z1 = z1;
    _z2 = z2;
}
