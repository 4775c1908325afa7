/*
 * Draws the card of one slot: who lives there and what is saved, or why there is nothing. For a
 * new game the whole card answers to touch, otherwise each kind of save has a button, and both
 * ways report through chosenSignal. What goes out is an index into the vector that the constructor
 * got, so the receiver has to look it up in the same saves.
 */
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

SaveSlot::SaveSlot(int slot, const std::vector<Tree>& saves, bool isForNewGame)
    : _slot(slot)
    , _isForNewGame(isForNewGame)
{
    addChild(ScaledSprites::getSprite(ScaledSprites::LIFECARD_BG));
    // With the pivot in the middle, setPosition() places the centre of the card, and the scaling
    // in onTouch() shrinks it evenly.
    setPivot(WIDTH / 2, HEIGHT / 2);
    if (isForNewGame)
        addEventListener(TouchEvent::TOUCH, this, &SaveSlot::onTouch);

    if (saves.empty()) {
        showNobody();
        return;
    }
    showPerson(saves.back());
    // A kind of save that isn't there stays null, which showSave() takes for "none".
    const Tree *own = nullptr, *latest = nullptr;
    for (const Tree& save : saves)
        (loadVariable(save, SaveManager::INFO_TYPE, 0) == SaveManager::MANUAL_SLOT ? own : latest) = &save;
    // The player's own save is expected last and the automatic one first: of two saves they are 1
    // and 0, and a single save is 0 either way. The index passed for a missing kind does no harm,
    // as its button is disabled.
    showSave(own, SaveManager::MANUAL_SLOT, int(saves.size()) - 1, 102);
    showSave(latest, SaveManager::AUTOSAVE_SLOT, 0, 151);
}

void SaveSlot::showName(const std::string& name)
{
    placeInMiddle(*addChild(makeText(name, WIDTH - 2 * MARGIN, 26, 20, 0xFFFFFF)), 6);
}

void SaveSlot::showNobody()
{
    const bool isClosed = SaveManager::isClosed(_slot);
    const char* reason = isClosed        ? MiscText::LABEL_CLOSED_SAVE
        : SaveManager::isPutAside(_slot) ? MiscText::LABEL_UNREADABLE_SAVE
                                         : nullptr;
    showName(MiscText::getText(reason ? MiscText::TITLE_CLOSED_SAVE : MiscText::TITLE_NO_SAVE_DATA));
    std::shared_ptr<DisplayObject> sight = makePicture(Textures::THUMBNAIL_EMPTY);
    if (reason)
        sight = makeText(MiscText::getText(reason), WIDTH - 2 * MARGIN, 120, 16);
    placeInMiddle(*addChild(sight), (HEIGHT - sight->height()) / 2 + 10);
    // A slot that is put aside but not closed keeps its colours for a new game, since one can
    // begin there.
    if (isClosed || !_isForNewGame)
        setFilter(FilterUtils::grayScale()); // there is nothing to choose
}

void SaveSlot::showPerson(const Tree& save)
{
    showName(loadVariable(save, SaveManager::INFO_NAME, std::string{}));
    const Tree &player = branch(save, "player"), &calendar = branch(save, "gameTimeline");
    const auto face = addChild(makePicture(Textures::thumbnailOf(
        loadVariable(player, "gender", 0), loadVariable(player, "race", 0), loadVariable(calendar, "chapterId", 0))));
    placeInMiddle(*face, 42);
    // An act that is over has no successor yet.
    const int act = std::min(2, loadVariable(save, SaveManager::INFO_ACT_ID, 0));
    // A stored act of 3 shows as "ACT 2".
    placeInMiddle(*addChild(makeText("ACT " + std::to_string(act), 100, 15, 13, Constants::SCENE_FONT_COLOR)), 85);
}

void SaveSlot::showSave(const Tree* save, int type, int index, double y)
{
    constexpr double BUTTON_SCALE = 0.75;
    const std::string title
        = MiscText::getText(type == SaveManager::MANUAL_SLOT ? MiscText::TITLE_MANUAL_SAVE : MiscText::TITLE_AUTO_SAVE);
    const auto button = std::make_shared<ButtonMenu>(title);
    button->setScale(BUTTON_SCALE);
    if (_isForNewGame) {
        // For a new game the button is never added; it only lends its scaled width to the plate.
        const auto plate
            = addChild(std::make_shared<RoundedQuad>(button->width(), 24, 12, Constants::SCENE_FONT_COLOR));
        placeInMiddle(*plate, y + 4);
        placeInMiddle(*addChild(makeText(title, plate->width() - 8, plate->height(), 17, 0xFFFFFF)), y + 4);
    } else {
        addChild(button);
        placeInMiddle(*button, y);
        button->setEnabled(save);
        button->addEventListener(Event::TRIGGERED, this, [this, index] { chosenSignal.dispatch(index); });
    }
    // A null save isn't read here: it shows the closed title or "None".
    const std::string details = save ? "Age: " + loadVariable(*save, SaveManager::INFO_AGE, std::string{}) + " | "
            + loadVariable(*save, SaveManager::INFO_DATE, std::string{})
        : SaveManager::isClosed(_slot, type) ? MiscText::getText(MiscText::TITLE_CLOSED_SAVE)
                                             : "None";
    // The details end at y + 32 + 14 = y + 46, so the upper save stops at 148 and the lower one
    // starts at 151.
    placeInMiddle(*addChild(makeText(details, WIDTH - 2 * MARGIN, 14, 12, Constants::SUBTITLE_FONT_COLOR)), y + 32);
}

void SaveSlot::onTouch(TouchEvent& event)
{
    constexpr double SCALE_WHEN_DOWN = 0.95;
    setScale(event.touch().phase == Touch::ENDED ? 1 : SCALE_WHEN_DOWN);
    if (!TouchUtils::checkTouchEnded(event, *this))
        return;
    dispatchEventWith(Event::TRIGGERED, true); // clicks like a button
    // A new game has no use for the index, and in an empty slot there is no save behind the 0.
    chosenSignal.dispatch(0);
}
