#pragma once
#include <array>
#include <cstdint>

// Recolours whatever wears it: grey for what can't be pressed, brighter for
// what wants to be noticed. Adjustments add up in the order of the calls.
class ColorMatrixFilter {
public:
    // Rows red, green, blue, alpha; columns red, green, blue, alpha, offset
    // (of 255).
    using Values = std::array<double, 20>;
    static constexpr Values IDENTITY{1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0};

    ColorMatrixFilter() = default;
    explicit ColorMatrixFilter(const Values& values)
        : _values(values)
    {
    }

    ColorMatrixFilter& adjustBrightness(double amount); // -1 black to 1 white
    ColorMatrixFilter& adjustSaturation(double amount); // -1 grey, 0 unchanged
    ColorMatrixFilter& multiply(uint32_t color); // as if seen in this light
    ColorMatrixFilter& tint(uint32_t color, double amount = 1);
    ColorMatrixFilter& concat(const Values& later);

    const Values& values() const { return _values; }
    uint32_t apply(uint32_t argb) const;
    bool operator==(const ColorMatrixFilter&) const = default;

private:
    Values _values = IDENTITY;
};
