#pragma once
#include "life/story/Textures.h"

struct HomePictures {
    const char *tile, *selectedTile, *icon;
};

// In the order of the types.
constexpr HomePictures HOME_PICTURES[]{
    {Textures::BTN_HDB_RESALE, Textures::BTN_HDB_RESALE_DOWN, Textures::ICON_HDB},
    {Textures::BTN_HDB_NEW, Textures::BTN_HDB_NEW_DOWN, Textures::ICON_HDB},
    {Textures::BTN_CONDO, Textures::BTN_CONDO_DOWN, Textures::ICON_CONDO},
    {Textures::BTN_LANDED, Textures::BTN_LANDED_DOWN, Textures::ICON_LANDED},
};
