#pragma once
#include "stage/Image.h"

// A panel with round corners, drawn as sharp as the window allows. Another
// colour draws it anew.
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

    // Pixels a point for a drawing of this size: those of the window, or less
    // where a picture would get too large for a phone.
    static double textureScale(double width, double height);

private:
    double _roundAmount;
    uint32_t _color;
};
