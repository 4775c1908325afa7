#pragma once
#include "stage/Painter.h"
#include "stage/Stage.h"

#include <benchmark/benchmark.h>

// The same size of picture on the processor and, through a hidden window, on
// OpenGL.
class Screen {
public:
    explicit Screen(bool hasGraphicsChip)
    {
        SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, hasGraphicsChip ? "opengl" : "software");
        if (hasGraphicsChip) {
            SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
            SDL_InitSubSystem(SDL_INIT_VIDEO);
            _window = SDL_CreateWindow("", 0, 0, 960, 640, SDL_WINDOW_OPENGL);
            renderer = _window ? SDL_CreateRenderer(_window, -1, 0) : nullptr;
        } else {
            _canvas = SDL_CreateRGBSurfaceWithFormat(0, 960, 640, 32, SDL_PIXELFORMAT_ARGB8888);
            renderer = SDL_CreateSoftwareRenderer(_canvas);
        }
        Painter::use(renderer);
        Stage::instance().setScreenSize(960, 640);
    }
    ~Screen()
    {
        Stage::instance().removeChildren();
        Stage::releaseRemoved();
        Painter::use(nullptr);
        if (renderer)
            SDL_DestroyRenderer(renderer);
        if (_window)
            SDL_DestroyWindow(_window);
        SDL_FreeSurface(_canvas);
        SDL_Quit();
    }
    // Waits until everything asked for is drawn.
    void finish() const
    {
        uint32_t pixel;
        const SDL_Rect one{0, 0, 1, 1};
        SDL_RenderReadPixels(renderer, &one, SDL_PIXELFORMAT_ARGB8888, &pixel, 4);
    }
    SDL_Renderer* renderer = nullptr;

private:
    SDL_Window* _window = nullptr;
    SDL_Surface* _canvas = nullptr;
};

// What the device does for a frame.
inline void showStage()
{
    Stage::instance().enterFrame(1 / 60.0);
    benchmark::DoNotOptimize(Stage::instance().look());
    Stage::instance().render();
}

// In milliseconds: until SDL knows all that it shall draw, and with the drawing.
struct Cost {
    double told = 0, drawn = 0;

    template <class Call>
    void add(const Screen& screen, Call tell)
    {
        const double ticks = double(SDL_GetPerformanceFrequency()) / 1000;
        const auto started = SDL_GetPerformanceCounter();
        tell();
        told += double(SDL_GetPerformanceCounter() - started) / ticks;
        screen.finish();
        drawn += double(SDL_GetPerformanceCounter() - started) / ticks;
    }
};
