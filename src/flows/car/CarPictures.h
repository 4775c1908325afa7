#pragma once
#include "life/story/Textures.h"

struct CarPictures {
    const char *tile, *selectedTile, *icon;
};

// In the order of the types.
constexpr CarPictures CAR_PICTURES[]{
    {Textures::BTN_TOYOTA, Textures::BTN_TOYOTA_DOWN, Textures::ICON_TOYOTA},
    {Textures::BTN_VOLKSWAGEN, Textures::BTN_VOLKSWAGEN_DOWN, Textures::ICON_VOLKSWAGEN},
    {Textures::BTN_BMW, Textures::BTN_BMW_DOWN, Textures::ICON_BMW},
    {Textures::BTN_FERRARI, Textures::BTN_FERRARI_DOWN, Textures::ICON_FERRARI},
};
