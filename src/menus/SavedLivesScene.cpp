#include "menus/SavedLivesScene.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Settings.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "life/words/MiscText.h"
#include "online/GoogleAnalytics.h"

void SavedLivesScene::load(const Tree& save)
{
    const int act = loadVariable(save, SaveManager::INFO_ACT_ID, 0);
    if (loadVariable(save, "isMigratedData", false)) {
        if (act != 2)
            return offerNewGame(save);
        Root::confirmPopup().tell(MiscText::getText(MiscText::POPUP_NO_ACT_2));
    } else if (act > 2) {
        Root::yesNoPopup().setData(MiscText::getText(MiscText::POPUP_AFTER_ACT_2), whileAlive(this, [this] {
            const std::string host = setting("COMMUNITY_HOST");
            openPage(host.empty() ? host : "http://" + host + "/");
        }));
    } else {
        GoogleAnalytics::trackEventId(GoogleAnalytics::EVENT_LOAD_GAME);
        loadGameSignal.dispatch(save);
    }
}

// A life from before there were two acts ends with the first.
void SavedLivesScene::offerNewGame(const Tree& save)
{
    const auto begin = whileAlive(this, [this] { newGameSignal.dispatch(); });
    const auto ask
        = [begin] { Root::confirmPopup().setData(MiscText::getText(MiscText::POPUP_OVERWRITE_SAVE), begin); };
    Root::yesNoPopup().setData(
        MiscText::getText(MiscText::POPUP_NEW_GAME_FOR_ACT_2), ask, whileAlive(this, [this, save] {
            Root::yesNoPopup().setData(MiscText::getText(MiscText::POPUP_GO_ON_WITHOUT_ACT_2),
                whileAlive(this, [this, save] { loadGameSignal.dispatch(save); }));
        }));
    Root::yesNoPopup().modifyTextHeight(100);
}
