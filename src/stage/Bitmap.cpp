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
            if (strongest >> 24)
                at(x, y) = strongest & 0xFFFFFF;
        }
    }
}
