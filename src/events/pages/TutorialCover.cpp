#include "events/pages/TutorialCover.h"

#include "stage/Quad.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "velos/PopupManager.h"

#include <utility>

TutorialCover::TutorialCover(const Rectangle& hole, bool isOpen)
    : _hole(hole)
{
    constexpr uint32_t COLOR = 0x1A1A1A;
    constexpr double DARKNESS = 0.7;
    const auto add = [&](const Rectangle& wanted, double alpha) {
        const Rectangle area = wanted.intersection({0, 0, Stage::WIDTH, Stage::HEIGHT});
        const auto quad = addChild(std::make_shared<Quad>(area.width, area.height, COLOR));
        quad->setPosition(area.x, area.y);
        quad->setAlpha(alpha);
    };
    add({0, 0, Stage::WIDTH, hole.y}, DARKNESS);
    add({0, hole.y, hole.x, hole.height}, DARKNESS);
    add({hole.right(), hole.y, Stage::WIDTH - hole.right(), hole.height}, DARKNESS);
    add({0, hole.bottom(), Stage::WIDTH, Stage::HEIGHT - hole.bottom()}, DARKNESS);
    if (!isOpen)
        add(hole, 0);
    addEventListener(Event::ADDED_TO_STAGE, this, &TutorialCover::watch);
}

void TutorialCover::watch()
{
    Stage::instance().addEventListener(TouchEvent::TOUCH, this, &TutorialCover::onTouch);
}

void TutorialCover::onTouch(TouchEvent& event)
{
    const Touch& touch = event.touch();
    if (!stage() || !visible())
        return;
    const auto top = std::dynamic_pointer_cast<Container>(PopupManager::instance().top());
    const bool isCovered = top && !top->contains(*this); // by a question that has come up since
    if (touch.phase == Touch::BEGAN)
        _isPressed = _hole.contains(touch.position) && !isCovered;
    else if (touch.phase == Touch::ENDED && std::exchange(_isPressed, false) && _hole.contains(touch.position))
        dispatchEventWith(TAPPED);
}
