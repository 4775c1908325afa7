#include "menus/SaveSlot.h"

#include "base/Constants.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/Image.h"
#include "stage/TextField.h"
#include "stage/Touch.h"
#include "velos/ButtonCustom.h"
#include "velos/FilterUtils.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScaledSprites.h"
#include "velos/TouchUtils.h"

namespace {

constexpr double WIDTH = 146.5, HEIGHT = 212, MARGIN = 10;

void placeInMiddle(DisplayObject& object, double y)
{
    object.setPosition((WIDTH - object.width()) / 2, y);
}

}

SaveSlot::SaveSlot(const std::vector<Tree>& saves, bool isForNewGame)
    : _isForNewGame(isForNewGame)
{
    addChild(ScaledSprites::getSprite(ScaledSprites::LIFECARD_BG));
    setPivot(WIDTH / 2, HEIGHT / 2);
    if (isForNewGame)
        addEventListener(TouchEvent::TOUCH, this, &SaveSlot::onTouch);

    const std::string name = saves.empty() ? MiscText::getText(MiscText::TITLE_NO_SAVE_DATA)
                                           : loadVariable(saves.back(), SaveManager::INFO_NAME, std::string{});
    placeInMiddle(*addChild(makeText(name, WIDTH - 2 * MARGIN, 26, 20, 0xFFFFFF)), 6);
    if (saves.empty()) {
        const auto nobody = addChild(makePicture(Textures::THUMBNAIL_EMPTY));
        placeInMiddle(*nobody, (HEIGHT - nobody->height()) / 2 + 10);
        if (!isForNewGame)
            setFilter(FilterUtils::grayScale()); // there is nothing to choose
        return;
    }
    showPerson(saves.back());
    const Tree *own = nullptr, *latest = nullptr;
    for (const Tree& save : saves)
        (loadVariable(save, SaveManager::INFO_TYPE, 0) == SaveManager::MANUAL_SLOT ? own : latest) = &save;
    showSave(own, MiscText::TITLE_MANUAL_SAVE, int(saves.size()) - 1, 102);
    showSave(latest, MiscText::TITLE_AUTO_SAVE, 0, 151);
}

void SaveSlot::showPerson(const Tree& save)
{
    const Tree &player = branch(save, "player"), &calendar = branch(save, "gameTimeline");
    const auto face = addChild(makePicture(Textures::thumbnailOf(
        loadVariable(player, "gender", 0), loadVariable(player, "race", 0), loadVariable(calendar, "chapterId", 0))));
    placeInMiddle(*face, 42);
    // An act that is over has no successor yet.
    const int act = std::min(2, loadVariable(save, SaveManager::INFO_ACT_ID, 0));
    placeInMiddle(*addChild(makeText("ACT " + std::to_string(act), 100, 15, 13, Constants::SCENE_FONT_COLOR)), 85);
}

void SaveSlot::showSave(const Tree* save, const char* title, int index, double y)
{
    constexpr double BUTTON_SCALE = 0.75;
    const auto button = std::make_shared<ButtonMenu>(MiscText::getText(title));
    button->setScale(BUTTON_SCALE);
    if (_isForNewGame) {
        const auto plate
            = addChild(std::make_shared<RoundedQuad>(button->width(), 24, 12, Constants::SCENE_FONT_COLOR));
        placeInMiddle(*plate, y + 4);
        placeInMiddle(
            *addChild(makeText(MiscText::getText(title), plate->width() - 8, plate->height(), 17, 0xFFFFFF)), y + 4);
    } else {
        addChild(button);
        placeInMiddle(*button, y);
        button->setEnabled(save);
        button->addEventListener(Event::TRIGGERED, this, [this, index] { chosenSignal.dispatch(index); });
    }
    const std::string details = !save ? "None"
                                      : "Age: " + loadVariable(*save, SaveManager::INFO_AGE, std::string{}) + " | "
            + loadVariable(*save, SaveManager::INFO_DATE, std::string{});
    placeInMiddle(*addChild(makeText(details, WIDTH - 2 * MARGIN, 14, 12, Constants::SUBTITLE_FONT_COLOR)), y + 32);
}

void SaveSlot::onTouch(TouchEvent& event)
{
    constexpr double SCALE_WHEN_DOWN = 0.95;
    setScale(event.touch().phase == Touch::ENDED ? 1 : SCALE_WHEN_DOWN);
    if (!TouchUtils::checkTouchEnded(event, *this))
        return;
    dispatchEventWith(Event::TRIGGERED, true); // clicks like a button
    chosenSignal.dispatch(0);
}
