#include "stage/ThreeSlice.h"

#include "stage/Painter.h"

ThreeSlice::ThreeSlice(const Texture& texture, double leftWidth, double middleWidth)
    : SizedObject(texture.width(), texture.height())
    , _whole(texture)
    , _left(texture.region({0, 0, leftWidth, texture.height()}))
    , _middle(texture.region({leftWidth, 0, middleWidth, texture.height()}))
    , _right(texture.region({leftWidth + middleWidth, 0, texture.width() - leftWidth - middleWidth, texture.height()}))
{
}

void ThreeSlice::draw(Painter& painter)
{
    const double ends = _left.width() + _right.width();
    // Narrower than both ends together: they share what there is.
    const double share = ends > _width ? _width / ends : 1;
    const double left = _left.width() * share, right = _right.width() * share;
    const Painter::Colors colors{_color, _color, _color, _color};
    painter.picture(_left, {0, 0, left, _height}, colors);
    if (share == 1)
        painter.picture(_middle, {left, 0, _width - left - right, _height}, colors);
    painter.picture(_right, {_width - right, 0, right, _height}, colors);
}
