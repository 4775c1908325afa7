#include "events/pages/FinLitSpeech.h"

#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/Texts.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"
#include "velos/SoundManager.h"
#include "velos/Velos.h"

#include <numbers>

FinLitSpeech::FinLitSpeech()
{
    constexpr double TOP = 63, TIP_HEIGHT = 20, PADDING = 20, FONT_SIZE = 18;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.35);
    const auto panel = addChild(ScaledSprites::getSprite(ScaledSprites::POPUP_BIG));
    panel->setPosition((Stage::WIDTH - panel->width()) / 2, TOP + TIP_HEIGHT);
    _tip = addChild(makePicture(Textures::ADVICE_SPEECH_TIP));
    _tip->setY(TOP);
    _text = addChild(makeText("", panel->width() - 2 * PADDING, panel->height() - 2 * PADDING - 5, FONT_SIZE));
    _text->setPosition(panel->x() + PADDING, panel->y() + PADDING);
    _arrow = addChild(std::make_shared<Image>(Velos::getTexture(Velos::ARROW)));
    _arrow->setPivot(_arrow->width() / 2, _arrow->height() / 2);
    _arrow->setRotation(-std::numbers::pi / 2);
    _arrow->setPosition(panel->x() + panel->width() - 40, panel->y() + panel->height() - 30);
    addEventListener(TouchEvent::TOUCH, this, &FinLitSpeech::onTouch);
    setVisible(false);
}

void FinLitSpeech::showAdvice(const std::vector<std::string>& pages)
{
    _pages = pages;
    showPage(0);
}

void FinLitSpeech::showPage(std::size_t page)
{
    _page = page;
    setVisible(page < _pages.size());
    if (!visible())
        return;
    _text->setText(Texts::parsePlayerName(Texts::parseCardTerms(_pages[page])));
    _arrow->setVisible(page + 1 < _pages.size());
    SoundManager::playSound(Sounds::SFX_CHAT);
}

void FinLitSpeech::moveTip(double x)
{
    _tip->setX(x - _tip->width() / 2);
}

void FinLitSpeech::onTouch(TouchEvent& event)
{
    if (event.touch().phase == Touch::BEGAN)
        showPage(_page + 1);
}
