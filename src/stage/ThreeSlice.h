#pragma once
#include "stage/SizedObject.h"
#include "stage/Texture.h"

// A frame that grows sideways: both ends keep their shape, the strip between
// them is stretched. More height stretches the ends with it.
class ThreeSlice : public SizedObject {
public:
    ThreeSlice(const Texture& texture, double leftWidth, double middleWidth); // points of the texture

    const Texture& texture() const { return _whole; }
    void setColor(uint32_t color) { _color = color; }

protected:
    void draw(Painter& painter) override;

private:
    Texture _whole, _left, _middle, _right;
    uint32_t _color = 0xFFFFFF;
};
