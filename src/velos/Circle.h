#pragma once
#include "stage/Image.h"

// A disk. Its x and y are those of the square around it.
class Circle : public Image {
public:
    explicit Circle(double radius, uint32_t color = 0);

    double radius() const { return _radius; }
    void setRadius(double radius);
    uint32_t color() const { return _color; }
    void setColor(uint32_t color);

private:
    double _radius = 0;
    uint32_t _color;
};
