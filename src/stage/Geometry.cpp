#include "stage/Geometry.h"

#include <algorithm>

bool Rectangle::contains(Point point) const
{
    return point.x >= x && point.x < right() && point.y >= y && point.y < bottom();
}

Rectangle Rectangle::intersection(const Rectangle& other) const
{
    const double left = std::max(x, other.x), top = std::max(y, other.y);
    const double width = std::min(right(), other.right()) - left, height = std::min(bottom(), other.bottom()) - top;
    return {left, top, std::max(width, 0.0), std::max(height, 0.0)};
}

Rectangle Rectangle::united(const Rectangle& other) const
{
    const double left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
}

Matrix Matrix::operator*(const Matrix& inner) const
{
    return {a * inner.a + c * inner.b, b * inner.a + d * inner.b, a * inner.c + c * inner.d, b * inner.c + d * inner.d,
        a * inner.x + c * inner.y + x, b * inner.x + d * inner.y + y};
}

Matrix Matrix::inverse() const
{
    const double area = a * d - b * c;
    if (area == 0)
        return {0, 0, 0, 0, -x, -y};
    Matrix result{d / area, -b / area, -c / area, a / area, 0, 0};
    result.x = -(result.a * x + result.c * y);
    result.y = -(result.b * x + result.d * y);
    return result;
}

Rectangle Matrix::bounds(const Rectangle& area) const
{
    const Point first = *this * Point{area.x, area.y};
    double left = first.x, right = first.x, top = first.y, bottom = first.y;
    for (const Point corner :
        {Point{area.right(), area.y}, Point{area.x, area.bottom()}, Point{area.right(), area.bottom()}}) {
        const Point point = *this * corner;
        left = std::min(left, point.x);
        right = std::max(right, point.x);
        top = std::min(top, point.y);
        bottom = std::max(bottom, point.y);
    }
    return {left, top, right - left, bottom - top};
}
