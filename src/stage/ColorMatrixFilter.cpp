/*
 * Folds colour adjustments into one matrix of four rows and five columns and applies it to ARGB
 * pixels. Each adjustment builds a matrix of its own and hands it to concat, which returns the
 * filter so that calls can be chained. Rounding and clamping wait until apply, so a value may
 * leave 0 to 255 between two adjustments and still come back.
 */
#include "stage/ColorMatrixFilter.h"

#include <algorithm>
#include <cmath>

namespace {

// How bright each colour looks.
constexpr double RED = 0.299, GREEN = 0.587, BLUE = 0.114;

}

ColorMatrixFilter& ColorMatrixFilter::adjustBrightness(double amount)
{
    const double offset = amount * 255;
    return concat({1, 0, 0, 0, offset, 0, 1, 0, 0, offset, 0, 0, 1, 0, offset, 0, 0, 0, 1, 0});
}

ColorMatrixFilter& ColorMatrixFilter::adjustSaturation(double amount)
{
    // The three weights add up to 1, so each colour row does too and a grey stays as it is. At -1,
    // own is 0 and all three rows become 0.299, 0.587, 0.114.
    const double own = amount + 1, grey = -amount;
    const double r = grey * RED, g = grey * GREEN, b = grey * BLUE;
    return concat({r + own, g, b, 0, 0, r, g + own, b, 0, 0, r, g, b + own, 0, 0, 0, 0, 0, 1, 0});
}

ColorMatrixFilter& ColorMatrixFilter::multiply(uint32_t color)
{
    const double red = (color >> 16 & 255) / 255.0, green = (color >> 8 & 255) / 255.0, blue = (color & 255) / 255.0;
    return concat({red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0});
}

ColorMatrixFilter& ColorMatrixFilter::tint(uint32_t color, double amount)
{
    // Its brightness, in the new colour.
    Values values{};
    for (std::size_t row = 0; row < 3; ++row) {
        const double share = amount * (color >> (16 - 8 * row) & 255) / 255.0;
        values[row * 5] = share * RED;
        values[row * 5 + 1] = share * GREEN;
        values[row * 5 + 2] = share * BLUE;
        // row * 6 walks the diagonal: 0, 6, 12. At an amount of 0.5 half of the old colour stays
        // beside half of the tint.
        values[row * 6] += 1 - amount;
    }
    values[18] = 1;
    return concat(values);
}

ColorMatrixFilter& ColorMatrixFilter::concat(const Values& later)
{
    Values result{};
    for (std::size_t row = 0; row < 4; ++row) {
        for (std::size_t column = 0; column < 5; ++column) {
            // later works on what _values gives, so it stands on the left; swapped, the
            // adjustments would run in reverse.
            for (std::size_t i = 0; i < 4; ++i)
                result[row * 5 + column] += later[row * 5 + i] * _values[i * 5 + column];
        }
        // Offsets have no fifth row to multiply with, so later's own is added as it is.
        result[row * 5 + 4] += later[row * 5 + 4];
    }
    _values = result;
    return *this;
}

uint32_t ColorMatrixFilter::apply(uint32_t argb) const
{
    const double in[4]{double(argb >> 16 & 255), double(argb >> 8 & 255), double(argb & 255), double(argb >> 24)};
    uint32_t out[4];
    for (std::size_t row = 0; row < 4; ++row) {
        const double* v = &_values[row * 5];
        out[row] = uint32_t(
            std::lround(std::clamp(v[0] * in[0] + v[1] * in[1] + v[2] * in[2] + v[3] * in[3] + v[4], 0.0, 255.0)));
    }
    return out[3] << 24 | out[0] << 16 | out[1] << 8 | out[2];
}
