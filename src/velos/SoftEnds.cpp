#include "velos/SoftEnds.h"

#include "stage/Painter.h"

SoftEnds::SoftEnds()
{
    setTouchable(false);
}

void SoftEnds::init(DisplayObject& list, double start, double length, uint32_t paper, bool isHorizontal)
{
    _list = list.weak_from_this();
    _start = start;
    _end = start + length;
    _paper = paper;
    _isHorizontal = isHorizontal;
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
    const Rectangle all = list->bounds();
    const auto fade = [&](double hidden, double first, int inwards) {
        for (int i = 0; hidden > 0 && i < LENGTH; ++i) {
            const double alpha = std::min(hidden / LENGTH, 1.0) * (LENGTH - i - 0.5) / LENGTH;
            const double strip = first + i * inwards;
            painter.quad(_isHorizontal ? Rectangle{strip, all.y, 1, all.height} : Rectangle{all.x, strip, all.width, 1},
                {_paper, _paper, _paper, _paper}, {alpha, alpha, alpha, alpha});
        }
    };
    const double first = _isHorizontal ? all.x : list->y(), last = _isHorizontal ? all.right() : all.bottom();
    fade(_start - first, _start, 1);
    fade(last - _end, _end - 1, -1);
}
