#include "velos/BackgroundUI.h"

#include "stage/Fonts.h"
#include "stage/TextField.h"
#include "velos/ScaledSprites.h"

BackgroundUI::BackgroundUI(const std::string& header)
{
    constexpr double CORNER = 40; // where screens have their buttons
    const auto background = addChild(ScaledSprites::getSprite(ScaledSprites::BACKGROUND_UI));
    _header = addChild(
        std::make_shared<TextField>(background->width() - 2 * CORNER, 46, header, Fonts::POETSEN, 44, 0xFFF9E6));
    _header->setPosition(CORNER, -2);
    _header->setAutoScale(true);
}

const std::string& BackgroundUI::header() const
{
    return _header->text();
}

void BackgroundUI::setHeader(const std::string& text)
{
    _header->setText(text);
}

void BackgroundUI::setFontSize(int size)
{
    _header->setFontSize(size);
}
