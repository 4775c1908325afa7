#pragma once
#include "stage/ColorMatrixFilter.h"

#include <memory>

// The looks that the game gives to things by recolouring them.
class FilterUtils {
public:
    FilterUtils() = delete;

    static std::shared_ptr<ColorMatrixFilter> brighten(double amount = 0.15, int tintColor = -1); // below 0: no tint
    static std::shared_ptr<ColorMatrixFilter> grayScale(double brightness = 0); // what can't be used now
    static std::shared_ptr<ColorMatrixFilter> tint(uint32_t color, double amount = 1);
    // The numbers of another grey, for ColorMatrixFilter::concat. The value, 1 for
    // white, lightens it only where there is something to see.
    static ColorMatrixFilter::Values getGrayScaleColorMatrix(double value = 0);
};
