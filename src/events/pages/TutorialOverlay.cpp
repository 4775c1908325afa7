#include "events/pages/TutorialOverlay.h"

#include "life/story/Textures.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/Parts.h"

namespace {

// A little more than the buttons: life cards, wallet, and what closes the wallet.
constexpr Rectangle LIGHTS[]{{424, 253, 66, 66}, {-10, 253, 66, 66}, {434, 3, 40, 40}};

}

TutorialOverlay::TutorialOverlay(Corner corner)
    : TutorialCover(LIGHTS[corner])
{
    const bool isTop = corner == TOP_RIGHT;
    const auto light = addChild(makePicture(isTop ? Textures::TUTORIAL_OVERLAY : Textures::TUTORIAL_OVERLAY_ROUND));
    light->setName(Textures::TUTORIAL_OVERLAY);
    light->setPosition(hole().x, hole().y);
    const auto arrow = addChild(makePicture(Textures::ARROW));
    arrow->setTouchable(false);
    arrow->setPosition(hole().x + (hole().width - arrow->width()) / 2,
        isTop ? hole().bottom() + arrow->height() : hole().y - arrow->height());
    arrow->setScaleY(isTop ? -1 : 1);
    _blinking.init(*arrow);
    _blinking.play();
}
