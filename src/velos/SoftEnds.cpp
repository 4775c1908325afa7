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
// come back make it clear: nothing appears at once. It is drawn in even strips,
// which a processor fills several times faster than colours that run into each other.
void SoftEnds::draw(Painter& painter)
{
    constexpr int LENGTH = 8;
    const auto list = _list.lock();
    if (!list)
        return;
    const Rectangle rows = list->bounds();
    const auto fade = [&](double hidden, double first, int inwards) {
        for (int i = 0; hidden > 0 && i < LENGTH; ++i) {
            const double alpha = std::min(hidden / LENGTH, 1.0) * (LENGTH - i - 0.5) / LENGTH;
            painter.quad({rows.x, first + i * inwards, rows.width, 1}, {_paper, _paper, _paper, _paper},
                {alpha, alpha, alpha, alpha});
        }
    };
    fade(_top - list->y(), _top, 1);
    fade(rows.bottom() - _bottom, _bottom - 1, -1);
}
