#include "velos/ButtonArrow.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"

ButtonArrow::ButtonArrow()
    : Button(AssetManager::instance().getTexture(Textures::BTN_ARROW), {},
        AssetManager::instance().getTexture(Textures::BTN_ARROW))
{
    setAlphaWhenDisabled(0.3);
}
