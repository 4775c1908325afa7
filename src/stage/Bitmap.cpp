/*
 * Reads and writes pictures as plain arrays of pixels and reworks them in memory. SDL does the
 * decoding and saving, and other formats are converted on the way in. Several methods compare
 * whole pixels as numbers: alpha is the highest byte, so the larger number is the more solid
 * pixel, and colour decides only between equal alphas.
 */
#include "stage/Bitmap.h"

#include <SDL_image.h>

#include <utility>

Bitmap::Bitmap(int width, int height, uint32_t argb)
    : width(width)
    , height(height)
    , pixels(std::size_t(width) * std::size_t(height), argb)
{
}

Bitmap Bitmap::readPng(const std::string& path)
{
    SDL_Surface* surface = IMG_Load(path.c_str());
    if (!surface)
        return {};
    Bitmap bitmap(surface->w, surface->h);
    if (SDL_ISPIXELFORMAT_INDEXED(surface->format->format)) { // these colours stand in a table
        SDL_Surface* coloured = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_ARGB8888, 0);
        // Frees the old surface and keeps the converted one, which is null if that failed; the
        // check below covers this.
        SDL_FreeSurface(std::exchange(surface, coloured));
    }
    const bool isRead = surface
        && SDL_ConvertPixels(surface->w, surface->h, surface->format->format, surface->pixels, surface->pitch,
               SDL_PIXELFORMAT_ARGB8888, bitmap.pixels.data(), surface->w * 4)
            == 0;
    SDL_FreeSurface(surface);
    return isRead ? bitmap : Bitmap{};
}

bool Bitmap::savePng(const std::string& path) const
{
    if (pixels.empty())
        return false;
    // The surface borrows the pixels without copying them, so they must outlive it. Saving only
    // reads them, which is why the const may be cast away.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(
        const_cast<uint32_t*>(pixels.data()), width, height, 32, width * 4, SDL_PIXELFORMAT_ARGB8888);
    const bool isSaved = surface && IMG_SavePNG(surface, path.c_str()) == 0;
    SDL_FreeSurface(surface);
    return isSaved;
}

void Bitmap::spreadColours()
{
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            if (at(x, y) >> 24)
                continue;
            uint32_t strongest = 0;
            const auto look = [&](int nearX, int nearY) {
                if (nearX >= 0 && nearY >= 0 && nearX < width && nearY < height)
                    strongest = std::max(strongest, at(nearX, nearY));
            };
            look(x - 1, y);
            look(x + 1, y);
            look(x, y - 1);
            look(x, y + 1);
            // The alpha stays 0, so a filled pixel isn't a source for the next one and colour
            // spreads by one pixel only. Between 0x80FF0000 and 0xFF00FF00 the second wins, and
            // the clear pixel becomes 0x0000FF00.
            if (strongest >> 24)
                at(x, y) = strongest & 0xFFFFFF;
        }
    }
}

void Bitmap::lay(const Bitmap& other, int x, int y)
{
    // Limits both loops to where the two overlap: at y = -3 it starts with row 3 of the other
    // bitmap.
    for (int row = std::max(0, -y); row < std::min(other.height, height - y); ++row) {
        for (int column = std::max(0, -x); column < std::min(other.width, width - x); ++column) {
            uint32_t& pixel = at(x + column, y + row);
            pixel = std::max(pixel, other.at(column, row));
        }
    }
}

Point Bitmap::trim()
{
    // The edges start crossed over, so the first inked row sets them all. If there is no ink they
    // stay so, and the size below is held at 0.
    int left = width, right = 0, top = height, bottom = 0;
    for (int y = 0; y < height; ++y) {
        const uint32_t* row = &at(0, y);
        const auto isInk = [](uint32_t pixel) { return pixel >> 24 != 0; };
        const int first = int(std::find_if(row, row + width, isInk) - row);
        if (first == width)
            continue;
        int last = width;
        // Stops without a check of the bounds, because this row is known to have ink.
        while (!isInk(row[last - 1]))
            --last;
        left = std::min(left, first);
        right = std::max(right, last);
        top = std::min(top, y);
        bottom = y + 1;
    }
    Bitmap inked(std::max(right - left, 0), std::max(bottom - top, 0));
    for (int y = 0; y < inked.height; ++y)
        std::copy_n(&at(left, top + y), inked.width, &inked.at(0, y));
    *this = std::move(inked);
    return {double(left), double(top)};
}

// Three passes of the mean make a round blur.
Bitmap Bitmap::blurred(int radius) const
{
    // Each pass carries the light one radius further, so three passes need three on each side: 20
    // pixels with a radius of 4 become 44.
    Bitmap result(width + radius * 6, height + radius * 6, 0x00FFFFFF);
    std::vector<double> alpha(result.pixels.size()), next(alpha.size());
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x)
            alpha[std::size_t((y + radius * 3) * result.width + x + radius * 3)] = at(x, y) >> 24;
    }
    // Serves rows and columns alike: lineStep leads from one line to the next, step from one pixel
    // to the next within it.
    const auto pass = [&](int lines, int count, int lineStep, int step) {
        for (int line = 0; line < lines; ++line) {
            const auto at = [&](int i) { return std::size_t(line * lineStep + i * step); };
            double sum = 0;
            // A sliding sum: each step adds the pixel that enters the window and drops the one
            // that leaves, so the cost per pixel doesn't grow with the radius. It starts before
            // the line to fill the window. With a radius of 2, the sum at 5 covers 3 to 7 and is
            // divided by 5.
            for (int i = -radius; i < count; ++i) {
                sum += i + radius < count ? alpha[at(i + radius)] : 0;
                sum -= i - radius - 1 >= 0 ? alpha[at(i - radius - 1)] : 0;
                if (i >= 0)
                    next[at(i)] = sum / (2 * radius + 1);
            }
        }
        std::swap(alpha, next);
    };
    for (int i = 0; i < 3; ++i) {
        pass(result.height, result.width, result.width, 1);
        pass(result.width, result.height, 1, result.width);
    }
    // Rounding in the running sum can end slightly below 0, which must not be converted to an
    // unsigned number.
    for (std::size_t i = 0; i < alpha.size(); ++i)
        result.pixels[i] = uint32_t(std::clamp(alpha[i], 0.0, 255.0)) << 24 | 0xFFFFFF;
    return result;
}
