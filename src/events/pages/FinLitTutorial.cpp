#include "events/pages/FinLitTutorial.h"

#include "events/dialogs/Dialog.h"
#include "events/pages/TutorialCover.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/Image.h"
#include "velos/Parts.h"
#include "velos/ScaledSprites.h"

namespace {

// Round the bar's first face, and the bubble under it.
constexpr Rectangle AUNT{137, 0, 66, 66}, SPEECH{93, 83, 294, 226};

struct Message : Dialog {
    explicit Message(Answer whenRead)
        : Dialog(ScaledSprites::POPUP, MiscText::getText(MiscText::TUTORIAL_ADVICE), 4)
    {
        addButton(Textures::BTN_OK, std::move(whenRead));
        coverTheRest();
    }
};

}

FinLitTutorial::FinLitTutorial()
{
    addChild(std::make_shared<Message>([this] {
        pointAt(AUNT, [this] { pointAt(SPEECH, [this] { hide(); }); });
        const auto light = addChild(makePicture(Textures::TUTORIAL_OVERLAY_ROUND));
        light->setPosition(AUNT.x, AUNT.y);
        light->setTouchable(false);
    }));
}

void FinLitTutorial::pointAt(const Rectangle& place, std::function<void()> whenTapped)
{
    removeChildren();
    const auto cover = addChild(std::make_shared<TutorialCover>(place, true));
    cover->addEventListener(TutorialCover::TAPPED, this, std::move(whenTapped));
}
