#pragma once
#include "stage/ColorMatrixFilter.h"
#include "stage/Texture.h"

#include <SDL.h>

// What the copies of a texture share. It goes to the graphics chip when it is
// first drawn, and again when the chip has forgotten it.
class TexturePixels {
public:
    TexturePixels(Bitmap bitmap, std::function<Bitmap()> read);
    TexturePixels(double width, double height, std::function<Bitmap(double pixelsPerPoint)> draw);
    ~TexturePixels();
    TexturePixels(const TexturePixels&) = delete;
    TexturePixels& operator=(const TexturePixels&) = delete;

    uint64_t id() const { return _id; } // never that of another, not even of one long gone
    // What its regions count in: pixels, or the points of a drawing.
    double width() const { return _width; }
    double height() const { return _height; }
    double density() const { return _density; } // pixels for each of these

    void drawFor(double pixelsPerPoint); // if it is a drawing
    SDL_Texture* uploaded(); // none if it can't be
    bool isSolid() const { return _isSolid; } // nothing shines through; known once uploaded
    // A part of it, recoloured; kept for the next time.
    const Texture& filtered(const Rectangle& region, const ColorMatrixFilter& filter);

    void setName(const Rectangle& region, const std::string& name) { _names.push_back({region, name}); }
    const std::string& nameOf(const Rectangle& region) const;

    static void forgetUploads();

private:
    void forgetUpload();
    Bitmap cut(const Rectangle& region);

    const uint64_t _id;
    double _width, _height, _density = 1;
    Bitmap _bitmap; // empty once uploaded, if it can be read again
    std::function<Bitmap()> _read;
    std::function<Bitmap(double)> _draw;
    double _drawnFor = 0; // pixels a point
    SDL_Texture* _uploaded = nullptr;
    bool _isSolid = false;
    std::vector<std::pair<Rectangle, std::string>> _names;
    struct Recoloured {
        Rectangle region;
        ColorMatrixFilter filter;
        Texture texture;
    };
    std::vector<Recoloured> _recoloured;
};
