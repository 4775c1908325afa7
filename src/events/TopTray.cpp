/*
 * Keeps the corner buttons in the right layer of the stage, and shows or hides them as the stage
 * changes. init() puts the tray there and has findPlace() run once a frame; that looks through the
 * children of the stage, moves the tray and sets the buttons. onDeactivate() relies on what the
 * last run left behind. There is one tray at a time, made when instance() first asks for it, and
 * again after clear().
 */
#include "events/TopTray.h"

#include "app/CutScene.h"
#include "app/LoadScreen2.h"
#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "app/Scene.h"
#include "events/SocialHandler.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "online/Facebook.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "velos/Parts.h"

namespace {

std::shared_ptr<TopTray>& tray()
{
    static std::shared_ptr<TopTray> tray;
    return tray;
}

const PopupPersist* popupIn(const DisplayObject& object)
{
    return dynamic_cast<const PopupPersist*>(&object);
}

bool coversTray(const DisplayObject& object)
{
    return (popupIn(object) && popupIn(object)->coversTopTray()) || dynamic_cast<const LoadScreen2*>(&object)
        || dynamic_cast<const Scene*>(&object);
}

}

TopTray& TopTray::instance()
{
    if (!tray())
        tray() = std::make_shared<TopTray>();
    return *tray();
}

void TopTray::clear()
{
    // Off the stage first, or the old tray would stay there beside the next one. No reference from
    // instance() may be used after this.
    if (tray())
        tray()->removeFromParent();
    tray().reset();
}

TopTray::TopTray()
{
    constexpr double MARGIN = 5, MARK = 0.36;
    _pause = addChild(makeButton(Textures::BTN_PAUSE, this, [this] { btnPauseSignal.dispatch(); }));
    _pause->setPosition(Stage::WIDTH - MARGIN - _pause->width(), MARGIN);
    // From here on _screenshot stays null, so findPlace() has to test it.
    if (!Facebook::isSupported())
        return;
    _screenshot = addChild(makeButton(Textures::BTN_SCREENSHOT, this, &TopTray::offerScreenshot));
    _screenshot->setPosition(_pause->x() - MARGIN - _screenshot->width(), MARGIN);
    const auto mark = _screenshot->addChild(makePicture(Textures::BTN_FACEBOOK));
    mark->setScale(MARK);
    mark->setX(_screenshot->width() - mark->width());
    mark->setTouchable(false);
}

void TopTray::offerScreenshot()
{
    Root::yesNoPopup().setData(MiscText::getText(MiscText::POPUP_SHARE_SCREENSHOT), &SocialHandler::shareScreenshot);
}

void TopTray::init()
{
    addEventListener(Event::ENTER_FRAME, this, &TopTray::findPlace);
    Stage::instance().addChild(shared_from_this());
    // Needs the tray to be a child of the stage already, and doesn't leave it in the wrong layer
    // until the next frame.
    findPlace();
}

void TopTray::deinit()
{
    removeFromParent();
}

// Right beneath the lowest thing that covers it, or on top. Once a frame is soon
// enough, and needs nobody to say what came and went.
void TopTray::findPlace()
{
    Stage& stage = Stage::instance();
    int place = 0; // among the others
    bool isCovered = false, isScenePlaying = false, isDark = false, isCornerTaken = false;
    for (int i = 0; i < stage.numChildren(); ++i) {
        const DisplayObject& object = *stage.childAt(i);
        // Stays true for all that lies higher, but the loop goes on: a scene or popup further up
        // still decides what the buttons do.
        isCovered = isCovered || coversTray(object);
        if (const auto* scene = dynamic_cast<const CutScene*>(&object)) {
            isScenePlaying = true;
            isDark = scene->isDark();
        }
        isCornerTaken = isCornerTaken || (popupIn(object) && popupIn(object)->takesCorner());
        // Counts what lies below the first cover, without the tray itself. With game, tray,
        // question and load screen, game and question make 2: the tray moves from 1 to 2, right
        // beneath the load screen.
        place += !isCovered && &object != this;
    }
    if (stage.childIndex(*this) != place)
        stage.setChildIndex(*this, place);
    _pause->setVisible(!isCornerTaken && !isScenePlaying);
    if (_screenshot)
        _screenshot->setVisible(!isCornerTaken && !isDark);
    const bool isEnabled = !SocialHandler::isProcessing();
    for (const auto& button : {_pause, _screenshot}) {
        if (button && button->enabled() != isEnabled)
            button->setEnabled(isEnabled);
    }
}

void TopTray::onDeactivate()
{
    // If anything lies above the tray, or the button is hidden or disabled, the game isn't paused
    // from here.
    const Stage& stage = Stage::instance();
    if (_pause->visible() && _pause->enabled() && stage.childIndex(*this) == stage.numChildren() - 1)
        btnPauseSignal.dispatch();
}
