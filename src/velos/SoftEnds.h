#pragma once
#include "stage/DisplayObject.h"

// A list that goes on beyond its window fades into the paper there, instead of
// ending in the middle of a line.
class SoftEnds : public DisplayObject {
public:
    SoftEnds();

    // The window is measured in the space that holds the list.
    void init(DisplayObject& list, double top, double height, uint32_t paper);
    Rectangle localBounds() const override { return {}; } // the window is as large without them

private:
    void draw(Painter& painter) override;

    std::weak_ptr<DisplayObject> _list;
    double _top = 0, _bottom = 0;
    uint32_t _paper = 0;
};
