#include "velos/FilterUtils.h"

std::shared_ptr<ColorMatrixFilter> FilterUtils::brighten(double amount, int tintColor)
{
    const auto filter = std::make_shared<ColorMatrixFilter>();
    filter->adjustBrightness(amount);
    if (tintColor >= 0)
        filter->tint(uint32_t(tintColor), amount);
    return filter;
}

std::shared_ptr<ColorMatrixFilter> FilterUtils::grayScale(double brightness)
{
    const auto filter = std::make_shared<ColorMatrixFilter>();
    filter->adjustSaturation(-1);
    if (brightness != 0)
        filter->adjustBrightness(brightness);
    return filter;
}

std::shared_ptr<ColorMatrixFilter> FilterUtils::tint(uint32_t color, double amount)
{
    const auto filter = std::make_shared<ColorMatrixFilter>();
    filter->tint(color, amount);
    return filter;
}

ColorMatrixFilter::Values FilterUtils::getGrayScaleColorMatrix(double value)
{
    constexpr double RED = 0.2225, GREEN = 0.7169, BLUE = 0.0606;
    return {RED, GREEN, BLUE, value, 0, RED, GREEN, BLUE, value, 0, RED, GREEN, BLUE, value, 0, 0, 0, 0, 1, 0};
}
