#include "velos/SoftEnds.h"

#include "stage/Painter.h"

SoftEnds::SoftEnds()
{
    setTouchable(false);
}

void SoftEnds::init(DisplayObject& list, double top, double height, uint32_t paper)
{
    _list = list.weak_from_this();
    _top = top;
    _bottom = top + height;
    _paper = paper;
}

// The first points that leave the window make it fade, and the last ones that
// come back make it clear: nothing appears at once.
void SoftEnds::draw(Painter& painter)
{
    constexpr double LENGTH = 8;
    const auto list = _list.lock();
    if (!list)
        return;
    const Rectangle rows = list->bounds();
    const Painter::Colors paper{_paper, _paper, _paper, _paper};
    const double above = std::min((_top - list->y()) / LENGTH, 1.0);
    const double below = std::min((rows.bottom() - _bottom) / LENGTH, 1.0);
    if (above > 0)
        painter.quad({rows.x, _top, rows.width, LENGTH}, paper, {above, above, 0, 0});
    if (below > 0)
        painter.quad({rows.x, _bottom - LENGTH, rows.width, LENGTH}, paper, {0, 0, below, below});
}
