#pragma once
#include "stage/DisplayObject.h"

#include <array>
#include <cstdint>

// A coloured rectangle. Each corner may have its own colour (0xRRGGBB) and
// alpha; they run into each other. Corners: top left, top right, bottom left,
// bottom right.
class Quad : public DisplayObject {
public:
    Quad(double width, double height, uint32_t color = 0xFFFFFF);

    uint32_t color() const { return _colors[0]; }
    void setColor(uint32_t color);
    void setVertexColor(int corner, uint32_t color);
    void setVertexAlpha(int corner, double alpha);

    Rectangle localBounds() const override { return {0, 0, _width, _height}; }

protected:
    void draw(Painter& painter) override;
    void setSize(double width, double height);

    std::array<uint32_t, 4> _colors;
    std::array<double, 4> _alphas{1, 1, 1, 1};

private:
    double _width, _height;
};
