#include "menus/LoadGameScene.h"

#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/words/MiscText.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"

LoadGameScene::LoadGameScene()
    : SavedLivesScene("LoadGameScene")
{
    constexpr double FIRST = 25, STEP = 110, NOTE_TOP = 120, BACK_TOP = 250;
    addBackground(0.75);
    const std::vector<Tree> saves = SaveManager::getSaves();
    for (std::size_t save = 0; save < saves.size(); ++save)
        addSave(saves[save], FIRST + double(save) * STEP);
    if (saves.empty()) {
        const bool isClosed = SaveManager::isClosed(SaveManager::selectedSlot());
        const char* note = isClosed ? MiscText::TITLE_CLOSED_SAVE : MiscText::TITLE_NO_SAVE_DATA;
        addChild(makeText(MiscText::getText(note), Stage::WIDTH, 30, 24, 0xFFFFFF))->setY(NOTE_TOP);
    }
    const auto back = addChild(std::make_shared<ButtonMenu>(MiscText::getText(MiscText::TITLE_BACK)));
    back->setPosition((Stage::WIDTH - back->width()) / 2, BACK_TOP);
    back->addEventListener(Event::TRIGGERED, this, [this] { backSignal.dispatch(); });
}

void LoadGameScene::addSave(const Tree& save, double y)
{
    constexpr double EDGE = 3, ROUNDING = 28, LINE = 17;
    const bool isOwn = loadVariable(save, SaveManager::INFO_TYPE, 0) == SaveManager::MANUAL_SLOT;
    const auto button = std::make_shared<ButtonMenu>(
        MiscText::getText(isOwn ? MiscText::TITLE_MANUAL_SAVE : MiscText::TITLE_AUTO_SAVE));
    const double x = (Stage::WIDTH - button->width()) / 2;
    if (loadVariable(save, SaveManager::INFO_ACT_ID, 0) > 1) { // a life that has come far shines
        const auto glow = addChild(
            std::make_shared<RoundedQuad>(button->width() + 2 * EDGE, button->height() + 2 * EDGE, ROUNDING, 0xFFFFEE));
        glow->setPosition(x - EDGE, y - EDGE);
    }
    addChild(button)->setPosition(x, y);
    button->addEventListener(Event::TRIGGERED, this, [this, save] { load(save); });
    double lineTop = y + button->height() + 2 * EDGE;
    for (const auto& [label, info] : {std::pair{MiscText::LABEL_NAME, SaveManager::INFO_NAME},
             {MiscText::LABEL_AGE, SaveManager::INFO_AGE}, {MiscText::LABEL_DATE, SaveManager::INFO_DATE}}) {
        const std::string words = fillParameters(MiscText::getText(label), {loadVariable(save, info, std::string{})});
        addChild(makeText(words, button->width(), LINE, 15, 0xFFFFFF))->setPosition(x, lineTop);
        lineTop += LINE;
    }
}
