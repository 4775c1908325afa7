#include "menus/Disclaimer.h"

#include "base/Text.h"
#include "life/save/SaveManager.h"
#include "life/words/MiscText.h"
#include "stage/Fonts.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/RoundedQuad.h"
#include "velos/ScrollBar.h"

Disclaimer::Disclaimer()
{
    constexpr double WIDTH = 400, HEIGHT = 280, TOP = 12, MARGIN = 16, TITLE_HEIGHT = 36;
    constexpr double BUTTON_WIDTH = 130, BUTTON_HEIGHT = 30;
    constexpr uint32_t RED = 0xC62828;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.8);
    const auto panel = addChild(std::make_shared<Container>());
    panel->setPosition((Stage::WIDTH - WIDTH) / 2, TOP);
    panel->addChild(std::make_shared<RoundedQuad>(WIDTH, HEIGHT, 16));

    const std::vector<std::string>& texts = MiscText::getTexts(MiscText::DISCLAIMER);
    const auto textAt = [&](std::size_t index) { return index < texts.size() ? texts[index] : std::string{}; };
    panel->addChild(std::make_shared<TextField>(WIDTH, TITLE_HEIGHT, textAt(0), Fonts::POETSEN, 20, RED));

    const auto button = panel->addChild(
        std::make_shared<ButtonCustom>(RoundedQuad::getTexture(BUTTON_WIDTH, BUTTON_HEIGHT, 12, RED), textAt(1)));
    button->setPosition((WIDTH - BUTTON_WIDTH) / 2, HEIGHT - BUTTON_HEIGHT - 10);
    button->addEventListener(Event::TRIGGERED, this, &Disclaimer::onAccept);

    const double textWidth = WIDTH - 2 * MARGIN, textHeight = button->y() - TITLE_HEIGHT - 10;
    const auto window = panel->addChild(std::make_shared<Container>());
    window->setPosition(MARGIN, TITLE_HEIGHT);
    window->setClipRect(Rectangle{0, 0, textWidth + MARGIN, textHeight});
    const auto touchArea = window->addChild(std::make_shared<Quad>(textWidth, textHeight));
    const std::vector<std::string> paragraphs(
        texts.begin() + std::min<std::ptrdiff_t>(2, std::ssize(texts)), texts.end());
    constexpr double ENDLESS = 5000;
    const auto body = window->addChild(
        std::make_shared<TextField>(textWidth - 12, ENDLESS, join(paragraphs, "\n\n"), Fonts::ARIAL, 13, 0x444444));
    body->setTouchable(false);
    body->setHAlign(TextField::LEFT);
    body->setVAlign(TextField::TOP);
    body->setHeight(body->textBounds().bottom() + 4);

    _scrolling.setPaper(0xFFFFFF);
    _scrolling.init(ScrollHandler::VERTICAL, textHeight, 0, *touchArea, *body, ScrollHandler::START);
    _scrolling.showScrollBar();
    _scrolling.scrollBar()->setShowPermanently(true);
    _scrolling.scrollBar()->setX(textWidth + 4);
}

void Disclaimer::onAccept()
{
    SaveManager::saveDisclaimerState();
    removeFromParent();
}
