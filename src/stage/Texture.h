#pragma once
#include "stage/Bitmap.h"
#include "stage/Geometry.h"

#include <functional>
#include <memory>

class TexturePixels;

// A picture ready to be drawn, or a part of one. Copies share their pixels,
// which are given back with the last copy. An empty one stands for none.
class Texture {
public:
    Texture() = default;
    // The scale says how many pixels make a point.
    explicit Texture(Bitmap bitmap, double scale = 1);
    // One that is read again when the device has lost its pictures.
    Texture(std::function<Bitmap()> read, Bitmap bitmap, double scale);
    // A drawing of this size in points, made for the pixels of the window, and
    // anew when that gets another size.
    Texture(double width, double height, std::function<Bitmap(double pixelsPerPoint)> draw);

    explicit operator bool() const { return _pixels != nullptr; }
    bool operator==(const Texture&) const = default;

    double width() const { return _region.width / _scale; } // points
    double height() const { return _region.height / _scale; }
    double scale() const { return _scale; }
    Texture region(const Rectangle& points) const; // a part of it, in points
    const std::string& name() const; // empty for one that has none
    void setName(const std::string& name) const;

    const std::shared_ptr<TexturePixels>& pixels() const { return _pixels; }
    const Rectangle& pixelRegion() const { return _region; }

private:
    std::shared_ptr<TexturePixels> _pixels;
    Rectangle _region;
    double _scale = 1;
};
