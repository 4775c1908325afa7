#pragma once
#include "stage/Image.h"

#include <optional>

// A panel with round corners.
class RoundedQuad : public Image {
public:
    // The amount is the width and height of the ellipse in each corner: twice
    // the radius.
    RoundedQuad(double width, double height, double roundAmount, uint32_t color = 0xFFFFFF);

    // `top` leaves so much room above the shape.
    static Texture getTexture(double width, double height, double roundAmount, uint32_t color, double top = 0);
    // The shadow shows as a band along the bottom; both together are as high
    // as was asked for.
    static Texture getTextureWithShadow(double width, double height, double roundAmount, uint32_t color,
        uint32_t shadowColor, double shadowHeight = 2, double top = 0);

    void redraw(double width, double height);
    double roundAmount() const { return _roundAmount; }
    void setRoundAmount(double amount);
    uint32_t color() const { return _color; }
    void setColor(uint32_t color);
    void setShadowColor(uint32_t color); // it has none at first

private:
    void redraw();

    double _roundAmount;
    uint32_t _color;
    std::optional<uint32_t> _shadowColor;
};
