#pragma once
#include "stage/Geometry.h"

#include <cstdint>
#include <string>
#include <vector>

// Pixels that the program can read and write: 0xAARRGGBB, colours not
// multiplied by alpha.
struct Bitmap {
    int width = 0, height = 0;
    std::vector<uint32_t> pixels;

    Bitmap() = default;
    Bitmap(int width, int height, uint32_t argb = 0);

    uint32_t& at(int x, int y) { return pixels[std::size_t(y) * std::size_t(width) + std::size_t(x)]; }
    uint32_t at(int x, int y) const { return pixels[std::size_t(y) * std::size_t(width) + std::size_t(x)]; }

    static Bitmap readPng(const std::string& path); // empty when there is none
    bool savePng(const std::string& path) const;

    // Gives clear pixels the colour of their neighbours. Stretching a picture
    // mixes them in, and black ones would leave a dark rim.
    void spreadColours();

    // Lays another one over this, as far as it reaches: of two pixels the more
    // solid one stays.
    void lay(const Bitmap& other, int x, int y);
    // Cuts off clear margins, which cost time whenever they are drawn; returns
    // what is gone to the left and above.
    Point trim();
    // The light that white letters throw round themselves, three times the
    // radius larger on each side.
    Bitmap blurred(int radius) const;
};
