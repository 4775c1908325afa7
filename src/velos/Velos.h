#pragma once
#include "stage/Texture.h"

// The few pictures that the widgets bring along themselves, whatever screen is
// loaded.
class Velos {
public:
    Velos() = delete;

    static constexpr const char* SLIDER_CIRCLE = "slider";
    static constexpr const char* SLIDER_BG = "slider_range";
    static constexpr const char* SPARK = "spark"; // of a firework
    static constexpr const char* ARROW = "arrow";
    static constexpr const char* ARROW_DROPDOWN = "arrow_dropdown";

    static Texture getTexture(const std::string& name);
};
