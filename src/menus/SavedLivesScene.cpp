#include "menus/SavedLivesScene.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Settings.h"
#include "life/save/SaveManager.h"
#include "life/save/Variables.h"
#include "online/GoogleAnalytics.h"

void SavedLivesScene::load(const Tree& save)
{
    const int act = loadVariable(save, SaveManager::INFO_ACT_ID, 0);
    if (loadVariable(save, "isMigratedData", false)) {
        if (act != 2)
            return offerNewGame(save);
        Root::confirmPopup().tell("Act 2 is not supported\nfor this save file format.\nPlease start a new game.");
    } else if (act > 2) {
        Root::yesNoPopup().setData("We hope you enjoyed\nplaying through Act 2.\n\nJoin the Fernwick "
                                   "community...\ncheck out Hearth Rooms today.",
            whileAlive(this, [this] {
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
    Root::yesNoPopup().setData("We've improved the game with new events and enhancements!\nYou will need to start a "
                               "new game in order to play Act 2.\nWould you like to start a new game?",
        whileAlive(this, [this] { newGameSignal.dispatch(); }), whileAlive(this, [this, save] {
            Root::yesNoPopup().setData("Your game will not be able to continue into Act 2.\nAre you sure?",
                whileAlive(this, [this, save] { loadGameSignal.dispatch(save); }));
        }));
    Root::yesNoPopup().modifyTextHeight(100);
}
