/*
 * Offers the slots as cards for one of three purposes: to begin a life, to go on with one or to
 * send one. A choice on a card first selects the slot in SaveManager and then passes the saves and
 * the index to choose(), which acts by purpose. That order matters, because begin() asks about the
 * selected slot.
 */
#include "menus/SaveSlotsScene.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "life/save/SaveManager.h"
#include "life/words/MiscText.h"
#include "menus/SaveSlot.h"
#include "menus/SaveUpload.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/TweenUtils.h"

#include <nlohmann/json.hpp>

SaveSlotsScene::SaveSlotsScene(Purpose purpose)
    : SavedLivesScene("SaveSlotsScene")
    , _purpose(purpose)
{
    // Read by the value of purpose, so the titles must keep the order of Purpose.
    constexpr const char* TITLES[]{
        "Select a slot to record your progress", "Select a slot to load your progress", "Select save file to send"};
    addBackground(0.75);
    addChild(makeText(TITLES[purpose], Stage::WIDTH, 26, 24, 0xFFFFFF))->setY(10);
    addSlots();
    const auto back = addChild(std::make_shared<ButtonMenu>(MiscText::getText(MiscText::TITLE_BACK)));
    back->setScale(0.85); // between the slots and the news
    back->setPosition((Stage::WIDTH - back->width()) / 2, 261);
    back->addEventListener(Event::TRIGGERED, this, [this] { backSignal.dispatch(); });
}

void SaveSlotsScene::addSlots()
{
    constexpr double GAP = 7;
    for (int slot = 0; slot < SaveManager::MAX_SLOTS; ++slot) {
        const std::vector<Tree> saves
            = SaveManager::getSavesAt(slot, _purpose != SEND_SAVE); // what is sent stays as it is
        const auto card = addChild(std::make_shared<SaveSlot>(slot, saves, _purpose == NEW_GAME));
        // Slot 1 stands in the middle, slot 0 one card and 7 units to its left.
        card->setPosition(Stage::WIDTH / 2 + (slot - 1) * (card->width() + GAP), Stage::HEIGHT / 2 - 10);
        // The saves are copied, since the vector ends with this turn of the loop. They are the
        // ones that the card's index refers to.
        card->chosenSignal.add(this, [this, slot, saves](int save) {
            SaveManager::setSelectedSlot(slot);
            choose(saves, save);
        });
        TweenUtils::bringIn(*card, 0, 9, 0.25 + 0.1 * slot);
    }
}

void SaveSlotsScene::choose(const std::vector<Tree>& saves, int index)
{
    switch (_purpose) {
    case NEW_GAME:
        // Saves in the slot come first, then one that was put aside. A free slot gets nullptr, so
        // the game begins without a question.
        return begin(!saves.empty()                                    ? MiscText::POPUP_OVERWRITE_SAVE
                : SaveManager::isPutAside(SaveManager::selectedSlot()) ? MiscText::POPUP_BESIDE_UNREADABLE_SAVE
                                                                       : nullptr);
    case LOAD_GAME: return load(saves.at(std::size_t(index)));
    case SEND_SAVE:
        return SaveUpload::send(saves.at(std::size_t(index)), whileAlive(this, [this] { backSignal.dispatch(); }));
    }
}

// The old saves stay until the new life has its first day.
void SaveSlotsScene::begin(const char* warning)
{
    // A closed slot ends here, before any question, and newGameSignal isn't sent.
    if (SaveManager::isClosed(SaveManager::selectedSlot()))
        return Root::confirmPopup().tell(MiscText::getText(MiscText::POPUP_CLOSED_SAVE));
    const auto go = whileAlive(this, [this] { newGameSignal.dispatch(); });
    if (warning)
        Root::confirmPopup().setData(MiscText::getText(warning), go);
    else
        go();
}
