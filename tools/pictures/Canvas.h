#pragma once
#include "Sketch.h"

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

// Pixels with red, green, blue and opacity, colours not weakened by opacity.
struct Canvas {
    int width = 0, height = 0;
    std::vector<uint32_t> pixels;

    Canvas() = default;
    Canvas(int w, int h)
        : width(w)
        , height(h)
        , pixels(size_t(w) * h)
    {
    }
    uint32_t& at(int x, int y) { return pixels[size_t(y) * width + x]; }
    uint32_t at(int x, int y) const { return pixels[size_t(y) * width + x]; }

    // Draws SVG that is "width" by "height" points large.
    static Canvas draw(
        const std::string& svg, double width, double height, double pixelsPerPoint, const std::string& place);
    void save(const std::filesystem::path& file) const;
};

// Every picture is drawn at two pixels a point.
inline constexpr int PIXELS_PER_POINT = 2;

// Draws a picture as the game loads it: ends cut out, no dark rims.
Canvas paint(const Picture& picture);
