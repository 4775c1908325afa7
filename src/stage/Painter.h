#pragma once
#include "stage/ColorMatrixFilter.h"
#include "stage/DisplayObject.h"
#include "stage/Texture.h"

#include <SDL.h>

// Draws the display tree with SDL. Consecutive parts of one atlas go to the
// graphics chip together; without one, each is copied by itself, which is
// faster there.
class Painter {
public:
    using Colors = std::array<uint32_t, 4>; // 0xRRGGBB: top left, top right, bottom left, bottom right
    using Alphas = std::array<double, 4>;
    static constexpr Colors WHITE{0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF};
    static constexpr Alphas SOLID{1, 1, 1, 1};

    static void use(SDL_Renderer* renderer); // none: the window is gone, and with it all uploaded pictures
    static SDL_Renderer* renderer();

    // With a `look` it draws nothing, and makes of all that it would draw one
    // number by which the same picture is known again.
    Painter(const Matrix& toPixels, double pixelsPerPoint, uint64_t* look = nullptr);
    ~Painter();

    void paint(DisplayObject& object);
    double pixelsPerPoint() const { return _pixelsPerPoint; }

    // The object that paints says where in its own space.
    void picture(
        const Texture& texture, const Rectangle& area, const Colors& colors = WHITE, const Alphas& alphas = SOLID);
    // White letters made for this window, in their colour: pixel on pixel,
    // where they stand upright.
    void letters(const Texture& texture, Point corner, uint32_t color, double alpha = 1);
    void quad(const Rectangle& area, const Colors& colors, const Alphas& alphas = SOLID);

    // Draws only inside, from here to unclip with what clip has returned; none
    // when there is nothing left to see.
    std::optional<SDL_Rect> clip(const Rectangle& area);
    bool sees(const Rectangle& area) const; // is any of it inside?
    void unclip(const SDL_Rect& outside);

private:
    struct State {
        Matrix matrix;
        double alpha = 1;
        const ColorMatrixFilter* filter = nullptr;
    };

    template <class... Parts>
    void note(const Parts&... parts);
    SDL_Color mixed(uint32_t color, double alpha) const;
    void recoloured(const Texture& texture, const Rectangle& area, uint32_t color, const Alphas& alphas);
    // Two ways to the screen: for the graphics chip, and without one.
    void gather(SDL_Texture* pixels, const Texture& texture, const Rectangle& area, const Colors& colors,
        const Alphas& alphas, bool isEven);
    static void stretchColumn(SDL_Texture* texture, const SDL_Rect& from, const SDL_Rect& to);
    void copy(SDL_Texture* pixels, const Texture& texture, const Rectangle& area, SDL_Color color);
    void smoothQuad(const Rectangle& area, const std::array<SDL_Color, 4>& colors);
    void flush();

    State _state;
    double _pixelsPerPoint;
    uint64_t* _look;
    SDL_Rect _clip{};
    SDL_Texture* _texture = nullptr; // of the vertices gathered so far
    std::vector<SDL_Vertex> _vertices;
    std::vector<int> _indices;
};
