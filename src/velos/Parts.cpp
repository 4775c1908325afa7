#include "velos/Parts.h"

#include "base/Constants.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "velos/Circle.h"
#include "velos/RoundedQuad.h"

std::shared_ptr<TextField> makeLabel(const std::string& text, double width, double size, uint32_t color)
{
    const auto label = makeText(text, width, size + 2, size, color);
    label->setHAlign(TextField::LEFT);
    return label;
}

std::shared_ptr<TextField> makeText(const std::string& text, double width, double height, double size, uint32_t color)
{
    const auto field = std::make_shared<TextField>(width, height, text, Fonts::POETSEN, size, color);
    field->setAutoScale(true);
    field->setTouchable(false);
    return field;
}

std::shared_ptr<TextField> makeFigure(const TextField& caption, double right, double size, uint32_t color)
{
    constexpr double SPACING = 6;
    const double x = caption.x() + caption.textBounds().right() + SPACING;
    const auto figure = makeLabel("", right - x, size, color);
    figure->setPosition(x, caption.y() + (caption.height() - figure->height()) / 2);
    return figure;
}

std::shared_ptr<Image> makePicture(const std::string& name)
{
    return std::make_shared<Image>(AssetManager::instance().getTexture(name));
}

std::shared_ptr<RoundedQuad> makePlate(double width, double height, uint32_t color)
{
    constexpr double ROUNDING = 16;
    const auto plate = std::make_shared<RoundedQuad>(width, height, ROUNDING, color);
    plate->setShadowColor(Constants::PAPER_SHADE_COLOR);
    return plate;
}

std::shared_ptr<Container> makePageDots(int pages, int current)
{
    constexpr double RADIUS = 4, SPACING = 12;
    const auto dots = std::make_shared<Container>();
    dots->setTouchable(false);
    for (int page = 0; page < pages; ++page) {
        const uint32_t color = page == current ? Constants::UI_FONT_COLOR : Constants::PAPER_SHADE_COLOR;
        dots->addChild(std::make_shared<Circle>(RADIUS, color))->setX(page * SPACING);
    }
    return dots;
}

std::shared_ptr<VeloButton> makeButton(const std::string& picture)
{
    return std::make_shared<VeloButton>(AssetManager::instance().getTexture(picture));
}
