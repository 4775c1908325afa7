#pragma once
#include "stage/DisplayObject.h"

// A list or a chart that goes on beyond its window fades into the paper there,
// instead of ending in the middle of a line or a bar.
class SoftEnds : public DisplayObject {
public:
    SoftEnds();

    // The window is measured in the space that holds the list: from the top, or
    // from the left.
    void init(DisplayObject& list, double start, double length, uint32_t paper, bool isHorizontal = false);
    Rectangle localBounds() const override { return {}; } // the window is as large without them

private:
    void draw(Painter& painter) override;

    std::weak_ptr<DisplayObject> _list;
    double _start = 0, _end = 0;
    uint32_t _paper = 0;
    bool _isHorizontal = false;
};
