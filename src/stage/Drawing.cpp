#include "stage/Drawing.h"

#include <numbers>

namespace {

using Path = std::vector<Point>;

constexpr double TURN = 2 * std::numbers::pi;

// So many corners that none shows on any screen.
void addArc(Path& path, Point centre, double width, double height, double from, double to)
{
    const int steps = std::max(2, int(std::ceil(std::abs(to - from) * std::sqrt(std::max(width, height)) * 4)));
    path.reserve(path.size() + std::size_t(steps) + 1);
    for (int i = 0; i <= steps; ++i) {
        const double angle = from + (to - from) * i / steps;
        path.push_back({centre.x + width * std::cos(angle), centre.y + height * std::sin(angle)});
    }
}

Path roundedPath(const Rectangle& area, double roundWidth, double roundHeight)
{
    const double x = std::clamp(roundWidth / 2, 0.0, std::max(area.width, 0.0) / 2),
                 y = std::clamp(roundHeight / 2, 0.0, std::max(area.height, 0.0) / 2);
    if (x == 0 || y == 0)
        return {{area.x, area.y}, {area.right(), area.y}, {area.right(), area.bottom()}, {area.x, area.bottom()}};
    Path path;
    addArc(path, {area.x + x, area.y + y}, x, y, TURN / 2, TURN * 3 / 4);
    addArc(path, {area.right() - x, area.y + y}, x, y, TURN * 3 / 4, TURN);
    addArc(path, {area.right() - x, area.bottom() - y}, x, y, 0, TURN / 4);
    addArc(path, {area.x + x, area.bottom() - y}, x, y, TURN / 4, TURN / 2);
    return path;
}

Path wedgePath(Point centre, double radius, double from, double to)
{
    Path path;
    if (std::abs(to - from) < TURN - 1e-9)
        path.push_back(centre);
    addArc(path, centre, radius, radius, from, to);
    return path;
}

// How much of each pixel lies inside: the signed area between every edge and
// the right border, summed up from the left afterwards. It looks no further than
// the paths reach.
class Coverage {
public:
    Coverage(const std::vector<Path>& paths, int width, int height)
        : _left(width)
        , _top(height)
    {
        for (const Path& path : paths) {
            for (const Point& point : path) {
                _left = std::clamp(int(std::floor(point.x)), 0, _left);
                _top = std::clamp(int(std::floor(point.y)), 0, _top);
                _right = std::clamp(int(std::ceil(point.x)), _right, width);
                _bottom = std::clamp(int(std::ceil(point.y)), _bottom, height);
            }
        }
        if (_left >= _right || _top >= _bottom)
            return;
        _areas.resize(index(_left, _bottom));
        for (const Path& path : paths) {
            for (std::size_t i = 0; i < path.size(); ++i)
                addEdge(path[i], path[(i + 1) % path.size()]);
        }
    }

    template <class Use>
    void forEach(Use use) const
    {
        for (int y = _top; y < _bottom; ++y) {
            double sum = 0;
            for (int x = _left; x < _right; ++x) {
                sum += _areas[index(x, y)];
                if (const double share = std::min(std::abs(sum), 1.0); share > 1.0 / 512)
                    use(x, y, share);
            }
        }
    }

private:
    std::size_t index(int x, int y) const
    {
        return std::size_t(y - _top) * std::size_t(_right - _left + 2) + std::size_t(x - _left);
    }

    void addEdge(Point from, Point to)
    {
        if (from.y == to.y)
            return;
        const double direction = from.y < to.y ? 1 : -1;
        if (direction < 0)
            std::swap(from, to);
        const double slope = (to.x - from.x) / (to.y - from.y);
        const double end = std::min(to.y, double(_bottom));
        double y = std::max(from.y, 0.0);
        double x = from.x + (y - from.y) * slope;
        while (y < end) {
            const int row = int(y);
            const double nextY = std::min(row + 1.0, end), nextX = x + (nextY - y) * slope;
            addPiece(row, (nextY - y) * direction, std::clamp(std::min(x, nextX), 0.0, double(_right)),
                std::clamp(std::max(x, nextX), 0.0, double(_right)));
            x = nextX;
            y = nextY;
        }
    }

    // A piece of an edge within one row of pixels, from left to right.
    void addPiece(int row, double height, double left, double right)
    {
        const int first = int(left), last = int(right);
        if (first == last) {
            const double middle = (left + right) / 2 - first;
            _areas[index(first, row)] += height * (1 - middle);
            _areas[index(first + 1, row)] += height * middle;
            return;
        }
        for (int column = first; column <= last; ++column) {
            const double from = std::max(left, double(column)), to = std::min(right, column + 1.0);
            const double part = height * (to - from) / (right - left), middle = (from + to) / 2 - column;
            _areas[index(column, row)] += part * (1 - middle);
            _areas[index(column + 1, row)] += part * middle;
        }
    }

    int _left, _top, _right = 0, _bottom = 0;
    std::vector<double> _areas;
};

uint32_t over(uint32_t below, uint32_t color, double alpha)
{
    constexpr double SOLID = 1 - 1.0 / 512;
    if (alpha > SOLID)
        return 0xFF000000 | color;
    const double belowAlpha = (below >> 24) / 255.0 * (1 - alpha), total = alpha + belowAlpha;
    if (total <= 0)
        return below;
    uint32_t result = uint32_t(std::lround(total * 255)) << 24;
    for (const int shift : {16, 8, 0})
        result |= uint32_t(std::lround(((color >> shift & 255) * alpha + (below >> shift & 255) * belowAlpha) / total))
            << shift;
    return result;
}

// A line along a closed path, as wide as the pen.
std::vector<Path> strip(const Path& path, double thickness)
{
    std::vector<Path> sides(2);
    const std::size_t count = path.size();
    for (std::size_t i = 0; i < count; ++i) {
        const Point &before = path[(i + count - 1) % count], &here = path[i], &after = path[(i + 1) % count];
        const auto direction = [](Point from, Point to) {
            const double length = std::hypot(to.x - from.x, to.y - from.y);
            return length > 0 ? Point{(to.x - from.x) / length, (to.y - from.y) / length} : Point{};
        };
        const Point in = direction(before, here), out = direction(here, after);
        const Point normal{-(in.y + out.y), in.x + out.x};
        const double length = normal.x * normal.x + normal.y * normal.y;
        const double reach = length > 0.01 ? thickness / length : 0;
        sides[0].push_back({here.x + normal.x * reach, here.y + normal.y * reach});
        sides[1].push_back({here.x - normal.x * reach, here.y - normal.y * reach});
    }
    std::reverse(sides[1].begin(), sides[1].end());
    return sides;
}

// Points that lie on each other have no direction to go on in.
Path withoutRepeats(Path path)
{
    const auto isSame = [](Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y) < 1e-6; };
    path.erase(std::unique(path.begin(), path.end(), isSame), path.end());
    while (path.size() > 1 && isSame(path.front(), path.back()))
        path.pop_back();
    return path;
}

}

Drawing& Drawing::rectangle(const Rectangle& area, uint32_t color, double alpha)
{
    return roundedRectangle(area, 0, 0, color, alpha);
}

Drawing& Drawing::roundedRectangle(
    const Rectangle& area, double roundWidth, double roundHeight, uint32_t color, double alpha)
{
    return polygon(roundedPath(area, roundWidth, roundHeight), color, alpha);
}

Drawing& Drawing::circle(Point centre, double radius, uint32_t color, double alpha)
{
    return wedge(centre, radius, 0, TURN, color, alpha);
}

Drawing& Drawing::wedge(Point centre, double radius, double from, double to, uint32_t color, double alpha)
{
    return polygon(wedgePath(centre, radius, from, to), color, alpha);
}

Drawing& Drawing::line(Point from, Point to, double thickness, uint32_t color, double alpha)
{
    const double length = std::hypot(to.x - from.x, to.y - from.y);
    if (length == 0)
        return *this;
    const double x = -(to.y - from.y) / length * thickness / 2, y = (to.x - from.x) / length * thickness / 2;
    return polygon(
        {{from.x + x, from.y + y}, {to.x + x, to.y + y}, {to.x - x, to.y - y}, {from.x - x, from.y - y}}, color, alpha);
}

Drawing& Drawing::polygon(std::vector<Point> corners, uint32_t color, double alpha)
{
    _shapes.push_back({std::move(corners), 0, color, alpha});
    return *this;
}

Drawing& Drawing::outline(
    const Rectangle& area, double roundWidth, double roundHeight, double thickness, uint32_t color, double alpha)
{
    _shapes.push_back(
        {{withoutRepeats(roundedPath(area, roundWidth, roundHeight))}, std::max(thickness, HAIRLINE), color, alpha});
    return *this;
}

Drawing& Drawing::wedgeOutline(
    Point centre, double radius, double from, double to, double thickness, uint32_t color, double alpha)
{
    _shapes.push_back(
        {{withoutRepeats(wedgePath(centre, radius, from, to))}, std::max(thickness, HAIRLINE), color, alpha});
    return *this;
}

Texture Drawing::texture(double width, double height, double widest) const
{
    return Texture(width, height, [=, drawing = *this](double scale) {
        constexpr double STEP = 0.1;
        while (std::max(width, height) * scale > widest && scale > STEP)
            scale -= STEP;
        return drawing.paint(int(std::ceil(width * scale)), int(std::ceil(height * scale)), scale);
    });
}

Bitmap Drawing::paint(int width, int height, double scale) const
{
    Bitmap bitmap(std::max(width, 0), std::max(height, 0));
    if (bitmap.pixels.empty())
        return bitmap;
    for (const Shape& shape : _shapes) {
        Path path = shape.path;
        for (Point& point : path)
            point = {point.x * scale, point.y * scale};
        const Coverage coverage(
            shape.pen > 0 ? strip(path, std::max(shape.pen * scale, 1.0)) : std::vector<Path>{path}, width, height);
        coverage.forEach([&](int x, int y, double share) {
            bitmap.at(x, y) = over(bitmap.at(x, y), shape.color, share * shape.alpha);
        });
    }
    bitmap.spreadColours();
    return bitmap;
}
