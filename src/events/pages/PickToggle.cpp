#include "events/pages/PickToggle.h"

#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"

PickToggle::PickToggle(const char* picture, const char* selectedPicture, const std::string& caption)
    : ToggleButton(AssetManager::instance().getTexture(picture), AssetManager::instance().getTexture(selectedPicture),
        caption, Fonts::POETSEN, 12, 0xFFFFFF)
{
    constexpr double HEIGHT = 24, BOTTOM = 7, MARGIN = 3;
    title().setAutoScale(true);
    title().setHeight(HEIGHT);
    title().setWidth(width() - 2 * MARGIN);
    title().setPosition(MARGIN, height() - BOTTOM - HEIGHT);
}
