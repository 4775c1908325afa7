#pragma once
#include "stage/Texture.h"

// Shapes with smooth edges, drawn by code one over the other: panels, pies,
// curves. Everything is in points; the scale says how many pixels make one.
class Drawing {
public:
    Drawing& rectangle(const Rectangle& area, uint32_t color, double alpha = 1);
    // Each corner is a quarter of an ellipse of this width and height.
    Drawing& roundedRectangle(
        const Rectangle& area, double roundWidth, double roundHeight, uint32_t color, double alpha = 1);
    Drawing& circle(Point centre, double radius, uint32_t color, double alpha = 1);
    // Angles in radians, clockwise from the right.
    Drawing& wedge(Point centre, double radius, double from, double to, uint32_t color, double alpha = 1);
    Drawing& line(Point from, Point to, double thickness, uint32_t color, double alpha = 1);
    Drawing& polygon(std::vector<Point> corners, uint32_t color, double alpha = 1);
    // A line along the edge, half of it inside. Thickness 0: as fine as the screen can.
    Drawing& outline(const Rectangle& area, double roundWidth, double roundHeight, double thickness, uint32_t color,
        double alpha = 1);
    Drawing& wedgeOutline(
        Point centre, double radius, double from, double to, double thickness, uint32_t color, double alpha = 1);

    // A picture of this size in points, from the origin on, as sharp as any
    // window. Not more pixels than `widest` either way: phones refuse them.
    Texture texture(double width, double height, double widest = 2048) const;
    Bitmap paint(int width, int height, double scale) const; // pixels; from the origin on

private:
    static constexpr double HAIRLINE = 0.001; // never finer than a pixel

    struct Shape {
        std::vector<Point> path;
        double pen; // 0: filled
        uint32_t color;
        double alpha;
    };
    std::vector<Shape> _shapes;
};
