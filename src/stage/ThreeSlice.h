#pragma once
#include "stage/DisplayObject.h"
#include "stage/Texture.h"

// A frame that grows sideways: both ends keep their shape, the strip between
// them is stretched. Its width and height are those of the frame, not a scale.
class ThreeSlice : public DisplayObject {
public:
    ThreeSlice(const Texture& texture, double leftWidth, double middleWidth); // points of the texture

    const Texture& texture() const { return _whole; }
    double width() const override;
    double height() const override;
    void setWidth(double width) override;
    void setHeight(double height) override; // stretches the ends with it
    void setColor(uint32_t color) { _color = color; }

    Rectangle localBounds() const override { return {0, 0, _width, _height}; }

protected:
    void draw(Painter& painter) override;

private:
    Texture _whole, _left, _middle, _right;
    double _width, _height;
    uint32_t _color = 0xFFFFFF;
};
