#include "stage/Painter.h"

#include "stage/TexturePixels.h"

#include <cstring>
#include <numbers>
#include <utility>

namespace {

SDL_Renderer* current = nullptr;
bool hasGraphicsChip = false;

// Room for corners, kept from frame to frame.
struct Room {
    std::vector<SDL_Vertex> vertices;
    std::vector<int> indices;
};
Room& room()
{
    static auto& r = *new Room;
    return r;
}

SDL_FPoint pixel(Point point)
{
    return {float(point.x), float(point.y)};
}

// The edge between two pixels on which something ends. Where it lies just between
// two of them, neighbours agree, however each has reckoned it.
int edge(double pixels)
{
    return int(std::floor(pixels + 0.5 + 1e-6));
}

}

void Painter::use(SDL_Renderer* renderer)
{
    TexturePixels::forgetUploads();
    current = renderer;
    SDL_RendererInfo info{};
    if (renderer)
        SDL_GetRendererInfo(renderer, &info);
    hasGraphicsChip = info.flags & SDL_RENDERER_ACCELERATED;
}

SDL_Renderer* Painter::renderer()
{
    return current;
}

Painter::Painter(const Matrix& toPixels, double pixelsPerPoint, uint64_t* look)
    : _state{toPixels, 1, nullptr}
    , _pixelsPerPoint(pixelsPerPoint)
    , _look(look)
{
    _vertices.swap(room().vertices);
    _indices.swap(room().indices);
    SDL_GetRendererOutputSize(current, &_clip.w, &_clip.h); // whatever the last frame has clipped
    if (SDL_Texture* target = SDL_GetRenderTarget(current))
        SDL_QueryTexture(target, nullptr, nullptr, &_clip.w, &_clip.h);
    if (!look)
        SDL_RenderSetClipRect(current, nullptr);
}

Painter::~Painter()
{
    flush();
    _vertices.swap(room().vertices);
    _indices.swap(room().indices);
}

void Painter::paint(DisplayObject& object)
{
    if (!object._visible || object._alpha <= 0)
        return;
    const State outer = _state;
    _state.matrix = outer.matrix * object.matrix();
    _state.alpha *= object._alpha;
    if (!object._filter) {
        object.draw(*this);
    } else {
        ColorMatrixFilter both = *object._filter;
        if (outer.filter)
            both.concat(outer.filter->values());
        _state.filter = &both;
        object.draw(*this);
    }
    _state = outer;
}

template <class... Parts>
void Painter::note(const Parts&... parts)
{
    const auto add = [this](const auto& part) {
        std::array<uint64_t, sizeof part / sizeof(uint64_t)> words;
        static_assert(sizeof words == sizeof part);
        std::memcpy(words.data(), &part, sizeof part);
        for (const uint64_t word : words) {
            *_look = (*_look ^ word) * 0x9E3779B97F4A7C15u;
            *_look ^= *_look >> 32;
        }
    };
    (add(parts), ...);
}

SDL_Color Painter::mixed(uint32_t color, double alpha) const
{
    uint32_t argb = 0xFF000000 | color;
    if (_state.filter)
        argb = _state.filter->apply(argb);
    const double total = alpha * _state.alpha * (argb >> 24);
    return {Uint8(argb >> 16), Uint8(argb >> 8), Uint8(argb), Uint8(total + 0.5)};
}

void Painter::picture(const Texture& texture, const Rectangle& area, const Colors& colors, const Alphas& alphas)
{
    if (!texture || !sees(area))
        return;
    if (_look) {
        note(texture.pixels()->id(), texture.pixelRegion());
        quad(area, colors, alphas);
        return;
    }
    texture.pixels()->drawFor(_pixelsPerPoint);
    if (_state.filter) {
        recoloured(texture, area, colors[0], alphas);
        return;
    }
    SDL_Texture* pixels = texture.pixels()->uploaded();
    if (!pixels)
        return;
    const bool isEven = alphas == SOLID
        && std::all_of(colors.begin(), colors.end(), [&](uint32_t color) { return color == colors[0]; });
    if (isEven && !hasGraphicsChip)
        copy(pixels, texture, area, mixed(colors[0], 1));
    else
        gather(pixels, texture, area, colors, alphas, isEven);
}

// Its own colour comes first, the filter changes what that gives.
void Painter::recoloured(const Texture& texture, const Rectangle& area, uint32_t color, const Alphas& alphas)
{
    const ColorMatrixFilter* filter = std::exchange(_state.filter, nullptr);
    ColorMatrixFilter both;
    both.multiply(color).concat(filter->values());
    flush(); // an older recoloured one may have to go, and must have been drawn by then
    picture(texture.pixels()->filtered(texture.pixelRegion(), both), area, WHITE, alphas);
    _state.filter = filter;
}

void Painter::gather(SDL_Texture* pixels, const Texture& texture, const Rectangle& area, const Colors& colors,
    const Alphas& alphas, bool isEven)
{
    if (pixels != _texture)
        flush();
    _texture = pixels;
    const Rectangle& source = texture.pixelRegion();
    const float width = float(texture.pixels()->width()), height = float(texture.pixels()->height());
    const float left = float(source.x) / width, right = float(source.right()) / width;
    const float top = float(source.y) / height, bottom = float(source.bottom()) / height;
    const int first = int(_vertices.size());
    const Matrix& m = _state.matrix;
    const SDL_Color color = mixed(colors[0], alphas[0]);
    const auto at = [&](std::size_t i) { return isEven ? color : mixed(colors[i], alphas[i]); };
    _vertices.push_back({pixel(m * Point{area.x, area.y}), color, {left, top}});
    _vertices.push_back({pixel(m * Point{area.right(), area.y}), at(1), {right, top}});
    _vertices.push_back({pixel(m * Point{area.x, area.bottom()}), at(2), {left, bottom}});
    _vertices.push_back({pixel(m * Point{area.right(), area.bottom()}), at(3), {right, bottom}});
    _indices.insert(_indices.end(), {first, first + 1, first + 2, first + 1, first + 3, first + 2});
}

void Painter::letters(const Texture& texture, Point corner, uint32_t color, double alpha)
{
    const Matrix& m = _state.matrix;
    if (m.b == 0 && m.c == 0 && std::abs(m.a - texture.scale()) < 1e-6 && std::abs(m.d - texture.scale()) < 1e-6) {
        corner.x = (edge(m.a * corner.x + m.x) - m.x) / m.a;
        corner.y = (edge(m.d * corner.y + m.y) - m.y) / m.d;
    }
    const ColorMatrixFilter* filter = std::exchange(_state.filter, nullptr);
    if (filter)
        color = filter->apply(0xFF000000 | color) & 0xFFFFFF;
    const double outer = std::exchange(_state.alpha, _state.alpha * alpha);
    picture(texture, {corner.x, corner.y, texture.width(), texture.height()}, {color, color, color, color});
    _state.alpha = outer;
    _state.filter = filter;
}

// The middle of a frame, which may fill the screen. Where there is nothing to mix,
// SDL needs no picture of that size in between.
void Painter::stretchColumn(SDL_Texture* texture, const SDL_Rect& from, const SDL_Rect& to)
{
    SDL_RenderFlush(current);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeNearest);
    SDL_RenderCopy(current, texture, &from, &to);
    SDL_RenderFlush(current);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
}

void Painter::copy(SDL_Texture* pixels, const Texture& texture, const Rectangle& area, SDL_Color color)
{
    flush();
    SDL_SetTextureColorMod(pixels, color.r, color.g, color.b);
    SDL_SetTextureAlphaMod(pixels, color.a);
    SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_BLEND);
    const Rectangle& source = texture.pixelRegion();
    const double density = texture.pixels()->density();
    const SDL_Rect from{int(source.x * density + 0.5), int(source.y * density + 0.5),
        std::max(1, int(source.width * density + 0.5)), std::max(1, int(source.height * density + 0.5))};
    const Matrix& m = _state.matrix;
    if (m.b == 0 && m.c == 0 && m.a != 0 && m.d > 0) {
        // Whole pixels, so that neighbours meet.
        const auto [left, right] = std::minmax({edge(m.a * area.x + m.x), edge(m.a * area.right() + m.x)});
        const int top = edge(m.d * area.y + m.y);
        const SDL_Rect to{left, top, right - left, edge(m.d * area.bottom() + m.y) - top};
        if (to.w <= 0 || to.h <= 0)
            return;
        if (m.a < 0) {
            SDL_RenderCopyEx(current, pixels, &from, &to, 0, nullptr, SDL_FLIP_HORIZONTAL);
            return;
        }
        if (color.a == 255 && texture.pixels()->isSolid())
            SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_NONE); // the same picture, in half the time
        if (from.w == 1 && from.h == to.h)
            return stretchColumn(pixels, from, to);
        SDL_RenderCopy(current, pixels, &from, &to);
        return;
    }
    const float width = float(std::hypot(m.a, m.b) * area.width), height = float(std::hypot(m.c, m.d) * area.height);
    const Point centre = m * Point{area.x + area.width / 2, area.y + area.height / 2};
    const SDL_FRect to{float(centre.x) - width / 2, float(centre.y) - height / 2, width, height};
    const bool isMirrored = m.a * m.d - m.b * m.c < 0;
    const double angle = isMirrored ? std::atan2(-m.b, -m.a) : std::atan2(m.b, m.a);
    SDL_RenderCopyExF(current, pixels, &from, &to, angle * 180 / std::numbers::pi, nullptr,
        isMirrored ? SDL_FLIP_HORIZONTAL : SDL_FLIP_NONE);
}

void Painter::quad(const Rectangle& area, const Colors& colors, const Alphas& alphas)
{
    if (!sees(area))
        return;
    if (_look) {
        note(area, colors, alphas, _state.matrix, _state.alpha);
        if (_state.filter)
            note(_state.filter->values());
        return;
    }
    const std::array<SDL_Color, 4> corners{mixed(colors[0], alphas[0]), mixed(colors[1], alphas[1]),
        mixed(colors[2], alphas[2]), mixed(colors[3], alphas[3])};
    const Matrix& m = _state.matrix;
    if (m.b != 0 || m.c != 0) {
        smoothQuad(area, corners);
        return;
    }
    const bool isEven = std::all_of(corners.begin(), corners.end(),
        [&](const SDL_Color& color) { return std::memcmp(&color, &corners[0], sizeof color) == 0; });
    const Rectangle box = m.bounds(area);
    const float left = float(edge(box.x)), top = float(edge(box.y));
    // A line thinner than a pixel still shows.
    const float right = std::max(float(edge(box.right())), left + (box.width > 0)),
                bottom = std::max(float(edge(box.bottom())), top + (box.height > 0));
    if (isEven) {
        flush();
        const SDL_FRect to{left, top, right - left, bottom - top};
        SDL_SetRenderDrawBlendMode(current, corners[0].a == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
        SDL_SetRenderDrawColor(current, corners[0].r, corners[0].g, corners[0].b, corners[0].a);
        SDL_RenderFillRectF(current, &to);
        return;
    }
    if (_texture)
        flush();
    const int first = int(_vertices.size());
    const bool isMirrored = m.a < 0, isUpsideDown = m.d < 0;
    for (int i = 0; i < 4; ++i)
        _vertices.push_back({{(i & 1) != int(isMirrored) ? right : left, (i >> 1) != int(isUpsideDown) ? bottom : top},
            corners[std::size_t(i)], {}});
    _indices.insert(_indices.end(), {first, first + 1, first + 2, first + 1, first + 3, first + 2});
}

// Turned edges would show steps: they fade out over the pixel on which they
// lie.
void Painter::smoothQuad(const Rectangle& area, const std::array<SDL_Color, 4>& colors)
{
    if (_texture)
        flush();
    const Matrix& m = _state.matrix;
    const double width = std::hypot(m.a, m.b), height = std::hypot(m.c, m.d);
    if (width * area.width == 0 || height * area.height == 0)
        return;
    const double x = 0.5 / width, y = 0.5 / height;
    const double innerX = std::min(x, area.width / 2), innerY = std::min(y, area.height / 2);
    const int first = int(_vertices.size());
    for (const bool isInner : {true, false}) {
        const double dx = isInner ? innerX : -x, dy = isInner ? innerY : -y;
        for (int i = 0; i < 4; ++i) {
            SDL_Color color = colors[std::size_t(i)];
            // What is thinner than a pixel covers only a part of it.
            color.a = isInner ? Uint8(color.a * std::min(1.0, area.width * width) * std::min(1.0, area.height * height))
                              : 0;
            const Point corner{i & 1 ? area.right() - dx : area.x + dx, i & 2 ? area.bottom() - dy : area.y + dy};
            _vertices.push_back({pixel(m * corner), color, {}});
        }
    }
    for (const int index : {0, 1, 2, 1, 3, 2, 0, 4, 1, 4, 5, 1, 1, 5, 3, 5, 7, 3, 3, 7, 2, 7, 6, 2, 2, 6, 0, 6, 4, 0})
        _indices.push_back(first + index);
}

void Painter::flush()
{
    if (!_vertices.empty()) {
        SDL_SetRenderDrawBlendMode(current, SDL_BLENDMODE_BLEND);
        if (_texture) {
            SDL_SetTextureColorMod(_texture, 255, 255, 255);
            SDL_SetTextureAlphaMod(_texture, 255);
            SDL_SetTextureBlendMode(_texture, SDL_BLENDMODE_BLEND);
        }
        SDL_RenderGeometry(
            current, _texture, _vertices.data(), int(_vertices.size()), _indices.data(), int(_indices.size()));
    }
    _vertices.clear();
    _indices.clear();
    _texture = nullptr;
}

std::optional<SDL_Rect> Painter::clip(const Rectangle& area)
{
    const Rectangle box = _state.matrix.bounds(area);
    const int left = edge(box.x), top = edge(box.y);
    const SDL_Rect wanted{left, top, edge(box.right()) - left, edge(box.bottom()) - top};
    SDL_Rect seen;
    if (!SDL_IntersectRect(&wanted, &_clip, &seen))
        return std::nullopt;
    const SDL_Rect outside = _clip;
    unclip(seen);
    return outside;
}

bool Painter::sees(const Rectangle& area) const
{
    // A line thinner than a pixel may round into the next one.
    constexpr int MARGIN = 1;
    const Rectangle inSight{
        double(_clip.x - MARGIN), double(_clip.y - MARGIN), double(_clip.w + 2 * MARGIN), double(_clip.h + 2 * MARGIN)};
    return !_state.matrix.bounds(area).intersection(inSight).isEmpty();
}

void Painter::unclip(const SDL_Rect& outside)
{
    _clip = outside;
    if (_look) {
        note(_clip);
        return;
    }
    flush();
    SDL_RenderSetClipRect(current, &_clip);
}
