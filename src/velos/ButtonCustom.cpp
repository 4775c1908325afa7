#include "velos/ButtonCustom.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/TextField.h"

ButtonCustom::ButtonCustom(const Texture& upState, const std::string& text, const Texture& downState)
    : VeloButton(upState, text, downState)
{
    title().setFontName(Fonts::POETSEN);
    title().setFontSize(18);
    title().setColor(0xFFFFFF);
    // On the face of the button: off its round ends and its shadow.
    constexpr double END = 6, SHADOW = 3;
    title().setX(END);
    title().setWidth(upState.width() - 2 * END);
    title().setHeight(upState.height() - SHADOW);
}

ButtonCustom::ButtonCustom(const char* texture, const std::string& text, double fontSize)
    : ButtonCustom(AssetManager::instance().getTexture(texture), text)
{
    title().setFontSize(fontSize);
}

ButtonGreen::ButtonGreen(const std::string& text)
    : ButtonCustom(Textures::BTN_GREEN, text, 18)
{
}

ButtonRed::ButtonRed(const std::string& text, bool isSmall)
    : ButtonCustom(isSmall ? Textures::BTN_RED_SMALL : Textures::BTN_RED, text, isSmall ? 16 : 18)
{
}

ButtonBlue::ButtonBlue(const std::string& text)
    : ButtonCustom(Textures::BTN_BLUE_SMALL, text, 16)
{
}

ButtonMenu::ButtonMenu(const std::string& text)
    : ButtonCustom(Textures::BTN_MENU, text, 20)
{
}
