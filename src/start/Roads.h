#pragma once
#include "app/Scene.h"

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

    void showInsuranceSurvey();
    // Runs at once, or as soon as there is a page again.
    void whenOnAPage(std::function<void()> step);

    void askToLeave(const std::function<void()>& exit); // the back key

private:
    using Road = void (Roads::*)();
    struct Way;

    void finishStart();
    void addDisclaimer();
    void arrive();

    void showScene(const std::function<std::shared_ptr<Scene>()>& make);
    void showSignpost(const char* className);
    void removeScene();
    void reset();
    void load(int assets, Road next);

    void gotoMainMenu();
    void gotoMainMenuFromEndGame();
    void gotoSelect() { showSignpost("SelectScene"); }
    void gotoSaveSlots() { showSignpost("SaveSlotsScene"); }
    void gotoOptions() { showSignpost("OptionsScene"); }
    void gotoAvatarSelect();
    void gotoAvatarCreation() { showSignpost("AvatarCreationScene"); }
    void gotoMoneyTools() { showSignpost("MoneyToolsScene"); }
    void gotoGame();
    void beginLife();
    void resumeLife();
    void loadMainMenuScene();
    void loadMainMenuAndEndAct1();
    void loadMoneyToolsScene();
    void loadGameScene();

    std::shared_ptr<Container> _root; // the lowest thing on the stage: the start picture and the page
    std::shared_ptr<Scene> _activeScene;
    std::shared_ptr<MenuConfirmPopup> _exitQuestion; // lies over what was asked before, which stays
    std::function<void()> _nextStep;
    bool _isStarted = false;
};
