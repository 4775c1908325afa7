/*
 * Builds a hand with an optional word below it, which TutorialTap fades in and then has tap, both
 * worked out from the seconds it adds up frame by frame.
 */
#include "events/TutorialTap.h"

#include "life/story/Textures.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/StaticClip.h"

TutorialHand::TutorialHand(const std::string& label, double labelX)
{
    constexpr double BOX = 20, MARGIN = 5;
    _hand = addChild(std::make_shared<StaticClip>(AssetManager::instance().getTextures(Textures::TUTORIAL_HAND)));
    setTouchable(false);
    if (label.empty())
        return;
    const double width = _hand->width();
    const auto box = addChild(std::make_shared<RoundedQuad>(width, BOX, 16));
    box->setAlpha(0.8);
    box->setPosition(labelX, _hand->height());
    addChild(makeText(label, width - 2 * MARGIN, BOX, 18, 0x9A1C1F))->setPosition(labelX + MARGIN, _hand->height());
}

TutorialTap::TutorialTap(const std::string& label)
    : TutorialHand(label, 12)
{
    setAlpha(0);
    addEventListener(Event::ENTER_FRAME, this, &TutorialTap::onFrame);
}

void TutorialTap::onFrame(Event& event)
{
    constexpr double FADE = 0.5, TAP = 0.7;
    _seconds += *event.data<double>();
    setAlpha(std::min(_seconds / FADE, 1.0));
    // At 0.6 seconds there are 0 taps and frame 2 shows, at 1.3 there is 1 and frame 1 shows, at
    // 2.0 there are 2 and it is frame 2 again. During the fade the hand rests on frame 1.
    const int taps = int(std::max(0.0, _seconds - FADE) / TAP);
    _hand->setCurrentFrame(_seconds < FADE || taps % 2 ? 1 : 2);
}
