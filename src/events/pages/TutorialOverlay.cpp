#include "events/pages/TutorialOverlay.h"

#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/Parts.h"
#include "velos/TouchUtils.h"

TutorialOverlay::TutorialOverlay(Corner corner)
{
    constexpr uint32_t COLOR = 0x1A1A1A;
    constexpr double DARKNESS = 0.7;
    _frame = makePicture(Textures::TUTORIAL_OVERLAY);
    const double width = _frame->width(), height = _frame->height();
    const bool isLeft = corner == BOTTOM_LEFT, isTop = corner == TOP_RIGHT;
    const double x = isLeft ? 0 : Stage::WIDTH - width, y = isTop ? 0 : Stage::HEIGHT - height;
    const auto add = [&](double left, double top, double wide, double high) {
        const auto quad = addChild(std::make_shared<Quad>(wide, high, COLOR));
        quad->setPosition(left, top);
        quad->setAlpha(DARKNESS);
    };
    add(0, isTop ? height : 0, Stage::WIDTH, Stage::HEIGHT - height);
    add(isLeft ? width : 0, y, Stage::WIDTH - width, height);
    addChild(_frame)->setPosition(x, y);
    const auto arrow = addChild(makePicture(Textures::ARROW));
    arrow->setTouchable(false);
    arrow->setPosition(x + (width - arrow->width()) / 2, isTop ? height + arrow->height() : y - arrow->height());
    arrow->setScaleY(isTop ? -1 : 1);
    _blinking.init(*arrow);
    _blinking.play();
    _frame->addEventListener(TouchEvent::TOUCH, this, &TutorialOverlay::onTouch);
}

void TutorialOverlay::onTouch(TouchEvent& event)
{
    if (!TouchUtils::checkTouchEnded(event, *_frame))
        return;
    _frame->removeEventListeners(TouchEvent::TOUCH, this);
    dispatchEventWith(Event::TRIGGERED);
}
