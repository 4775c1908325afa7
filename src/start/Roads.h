#pragma once
#include "menus/FeedbackScene.h"
#include "menus/SaveSlotsScene.h"

class MenuConfirmPopup;

// Knows every page of the program and the roads between them. One page is on
// the screen at a time; none while its pictures are loaded.
class Roads : public Listener {
public:
    Roads(); // puts up the start picture
    ~Roads();

    void start(); // loads all that the menus need, and opens them
    Scene* activeScene() const { return _activeScene.get(); }
    bool isInGame() const;

    // A page that no button leads to yet, by its name; false when there is none.
    bool open(const std::string& page);
    void showInsuranceSurvey();
    void offerSurvey(); // to whoever has come back
    // Runs at once, or as soon as there is a page again.
    void whenOnAPage(std::function<void()> step);

    void askToLeave(const std::function<void()>& exit); // the back key

private:
    using Road = void (Roads::*)();

    void finishStart();
    void addDisclaimer();
    void arrive();

    // Leaves the page that is open, and connects the new one to what follows:
    //
    //     show<SelectScene>().backSignal.add(this, &Roads::gotoMainMenu);
    template <class Page, class... Values>
    Page& show(const Values&... values)
    {
        removeScene();
        const auto page = std::make_shared<Page>(values...);
        enter(page);
        return *page;
    }
    void layOver(FeedbackScene::Survey survey);
    void enter(const std::shared_ptr<Scene>& scene);
    void removeScene();
    void reset();
    void load(int assets, Road next);

    void gotoMainMenu();
    void gotoMainMenuFromEndGame();
    void gotoSelect();
    void gotoSaveSlots(SaveSlotsScene::Purpose purpose);
    void gotoOptions();
    void gotoAvatarSelect();
    void gotoAvatarCreation();
    void gotoMoneyTools();
    void gotoGame();
    void gotoBucketList();
    void gotoChallenges();
    void gotoCoinhaven();
    void gotoLoadGame();
    void gotoPrizewell();
    void gotoDeveloper();
    void beginLife();
    void resumeLife(Tree save);
    void loadMainMenuScene();
    void loadMainMenuAndEndAct1();
    void loadMoneyToolsScene();
    void loadGameScene();

    std::shared_ptr<Container> _root; // the lowest thing on the stage: the start picture and the page
    std::shared_ptr<Scene> _activeScene;
    std::shared_ptr<MenuConfirmPopup> _exitQuestion; // lies over what was asked before, which stays
    std::weak_ptr<FeedbackScene> _survey; // over the page
    std::function<void()> _nextStep;
    bool _isStarted = false;
    SaveSlotsScene::Purpose _purpose = SaveSlotsScene::NEW_GAME; // for which a slot was last wanted
};
