#include "stage/Texture.h"

#include "base/Log.h"
#include "stage/Painter.h"
#include "stage/TexturePixels.h"

#include <set>

namespace {

uint64_t lastId = 0;

std::set<TexturePixels*>& all()
{
    static auto& pixels = *new std::set<TexturePixels*>;
    return pixels;
}

}

Texture::Texture(Bitmap bitmap, double scale)
    : Texture(nullptr, std::move(bitmap), scale)
{
}

Texture::Texture(std::function<Bitmap()> read, Bitmap bitmap, double scale)
    : _region{0, 0, double(bitmap.width), double(bitmap.height)}
    , _scale(scale)
{
    if (bitmap.width > 0 && bitmap.height > 0)
        _pixels = std::make_shared<TexturePixels>(std::move(bitmap), std::move(read));
}

Texture::Texture(double width, double height, std::function<Bitmap(double pixelsPerPoint)> draw)
    : _pixels(std::make_shared<TexturePixels>(width, height, std::move(draw)))
    , _region{0, 0, width, height}
{
}

Texture Texture::region(const Rectangle& points) const
{
    Texture part = *this;
    part._region = Rectangle{_region.x + points.x * _scale, _region.y + points.y * _scale, points.width * _scale,
        points.height * _scale}
                       .intersection(_region);
    return part;
}

const std::string& Texture::name() const
{
    static const std::string NONE;
    return _pixels ? _pixels->nameOf(_region) : NONE;
}

void Texture::setName(const std::string& name) const
{
    if (_pixels)
        _pixels->setName(_region, name);
}

const std::string& TexturePixels::nameOf(const Rectangle& region) const
{
    static const std::string NONE;
    const auto found
        = std::find_if(_names.begin(), _names.end(), [&](const auto& entry) { return entry.first == region; });
    return found == _names.end() ? NONE : found->second;
}

TexturePixels::TexturePixels(Bitmap bitmap, std::function<Bitmap()> read)
    : _id(++lastId)
    , _width(bitmap.width)
    , _height(bitmap.height)
    , _bitmap(std::move(bitmap))
    , _read(std::move(read))
{
    all().insert(this);
}

TexturePixels::TexturePixels(double width, double height, std::function<Bitmap(double pixelsPerPoint)> draw)
    : _id(++lastId)
    , _width(width)
    , _height(height)
    , _draw(std::move(draw))
{
    all().insert(this);
}

TexturePixels::~TexturePixels()
{
    all().erase(this);
    forgetUpload();
}

void TexturePixels::forgetUpload()
{
    if (_uploaded)
        SDL_DestroyTexture(std::exchange(_uploaded, nullptr));
}

void TexturePixels::forgetUploads()
{
    for (TexturePixels* pixels : all())
        pixels->forgetUpload();
}

void TexturePixels::drawFor(double pixelsPerPoint)
{
    if (!_draw || std::exchange(_drawnFor, pixelsPerPoint) == pixelsPerPoint)
        return;
    forgetUpload();
    _recoloured.clear();
    _read = [this] { return _draw(_drawnFor); };
    _bitmap = _read();
    _density = _width > 0 ? _bitmap.width / _width : 1;
}

SDL_Texture* TexturePixels::uploaded()
{
    if (_uploaded || !Painter::renderer())
        return _uploaded;
    if (_bitmap.pixels.empty() && _read)
        _bitmap = _read();
    const bool isAnother = !_draw && (_bitmap.width != _width || _bitmap.height != _height);
    if (isAnother || _bitmap.pixels.empty())
        return nullptr;
    _isSolid
        = std::all_of(_bitmap.pixels.begin(), _bitmap.pixels.end(), [](uint32_t pixel) { return pixel >> 24 == 255; });
    // The processor lets one street fade into the next six times as fast when neither has an alpha.
    _uploaded = SDL_CreateTexture(Painter::renderer(), _isSolid ? SDL_PIXELFORMAT_RGB888 : SDL_PIXELFORMAT_ARGB8888,
        SDL_TEXTUREACCESS_STATIC, _bitmap.width, _bitmap.height);
    if (!_uploaded) {
        logWarning(std::string{"A picture can't be shown: "} + SDL_GetError());
        return nullptr;
    }
    SDL_UpdateTexture(_uploaded, nullptr, _bitmap.pixels.data(), _bitmap.width * 4);
    SDL_SetTextureBlendMode(_uploaded, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(_uploaded, SDL_ScaleModeLinear);
    if (_read)
        _bitmap = {};
    return _uploaded;
}

Bitmap TexturePixels::cut(const Rectangle& region)
{
    const int x = int(region.x * _density), y = int(region.y * _density);
    Bitmap part(int(region.width * _density + 0.5), int(region.height * _density + 0.5));
    if (!_bitmap.pixels.empty()) {
        for (int row = 0; row < part.height; ++row)
            std::copy_n(&_bitmap.at(x, y + row), part.width, &part.at(0, row));
        return part;
    }
    // Only the graphics chip still has it: it copies the part as it is, and
    // hands that back.
    SDL_Renderer* renderer = Painter::renderer();
    SDL_Texture* source = uploaded();
    SDL_Texture* copy = source
        ? SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, part.width, part.height)
        : nullptr;
    if (!copy)
        return part;
    SDL_Texture* before = SDL_GetRenderTarget(renderer);
    const bool isClipped = SDL_RenderIsClipEnabled(renderer);
    SDL_Rect clip;
    SDL_RenderGetClipRect(renderer, &clip);
    SDL_SetRenderTarget(renderer, copy);
    SDL_SetTextureBlendMode(source, SDL_BLENDMODE_NONE);
    SDL_SetTextureColorMod(source, 255, 255, 255);
    SDL_SetTextureAlphaMod(source, 255);
    const SDL_Rect from{x, y, part.width, part.height};
    SDL_RenderCopy(renderer, source, &from, nullptr);
    SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, part.pixels.data(), part.width * 4);
    SDL_SetTextureBlendMode(source, SDL_BLENDMODE_BLEND);
    SDL_SetRenderTarget(renderer, before);
    if (isClipped) // SDL keeps it only for the window, not for a snapshot
        SDL_RenderSetClipRect(renderer, &clip);
    SDL_DestroyTexture(copy);
    return part;
}

const Texture& TexturePixels::filtered(const Rectangle& region, const ColorMatrixFilter& filter)
{
    for (const Recoloured& known : _recoloured) {
        if (known.region == region && known.filter == filter)
            return known.texture;
    }
    constexpr std::size_t PLENTY = 256;
    if (_recoloured.size() >= PLENTY)
        _recoloured.erase(_recoloured.begin(), _recoloured.begin() + PLENTY / 2);
    Bitmap part = cut(region);
    for (uint32_t& pixel : part.pixels)
        pixel = filter.apply(pixel);
    _recoloured.push_back({region, filter, Texture(std::move(part))});
    return _recoloured.back().texture;
}
