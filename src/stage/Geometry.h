#pragma once
#include <optional>

// Points of the stage, x to the right and y down.
struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

struct Rectangle {
    double x = 0, y = 0, width = 0, height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    bool isEmpty() const { return width <= 0 || height <= 0; }
    bool contains(Point point) const;
    Rectangle intersection(const Rectangle& other) const; // empty when they don't meet
    Rectangle united(const Rectangle& other) const;
    bool operator==(const Rectangle&) const = default;
};

// How a thing lies in the space of what holds it.
struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    Point operator*(Point point) const { return {a * point.x + c * point.y + x, b * point.x + d * point.y + y}; }
    Matrix operator*(const Matrix& inner) const; // first the inner one, then this
    Matrix inverse() const;
    Rectangle bounds(const Rectangle& area) const; // of the area once it lies there
};
