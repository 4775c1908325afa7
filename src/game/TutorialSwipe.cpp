#include "game/TutorialSwipe.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/StaticClip.h"

TutorialSwipe::TutorialSwipe()
{
    constexpr double BOX = 20, SHIFT = -38;
    _hand = addChild(std::make_shared<StaticClip>(AssetManager::instance().getTextures(Textures::TUTORIAL_HAND)));
    const auto box = addChild(std::make_shared<RoundedQuad>(_hand->width(), BOX, 16));
    box->setAlpha(0.8);
    box->setPosition(SHIFT, _hand->height());
    addChild(makeText("SWIPE", _hand->width(), BOX, 18, 0x9A1C1F))->setPosition(SHIFT, _hand->height());
    setTouchable(false);
    addEventListener(Event::ENTER_FRAME, this, &TutorialSwipe::onFrame);
}

void TutorialSwipe::onFrame(Event& event)
{
    constexpr double FADE = 0.3, HOLD = 0.5, SLIDE = 1.2, END = 1.5, DISTANCE = 100; // when each step is over
    _seconds = std::fmod(_seconds + *event.data<double>(), END);
    const double slid = std::clamp((_seconds - HOLD) / (SLIDE - HOLD), 0.0, 1.0);
    _hand->setX(-DISTANCE * slid);
    _hand->setCurrentFrame(_seconds >= HOLD && _seconds < SLIDE ? 3 : 1);
    _hand->setAlpha(_seconds < FADE ? _seconds / FADE : _seconds > SLIDE ? (END - _seconds) / (END - SLIDE) : 1);
}
