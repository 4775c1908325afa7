#include "game/TutorialSwipe.h"

#include "velos/StaticClip.h"

TutorialSwipe::TutorialSwipe()
    : TutorialHand("SWIPE", -38)
{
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
