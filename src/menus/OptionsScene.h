#pragma once
#include "app/Scene.h"
#include "velos/MultiTapHandler.h"

class VeloButton;

// Sound, the people behind the game, the newsletter, and the way out of the
// account. Three taps on the version lead to the upload of a save.
class OptionsScene : public Scene {
public:
    OptionsScene();

    Signal<> backSignal, sendSaveSignal;

private:
    void addButton(const std::shared_ptr<VeloButton>& button, void (OptionsScene::*call)());
    void showCredits();
    void getUpdates();
    void goBack() { backSignal.dispatch(); }
    void logOut();
    void askToSendSave();

    double _y = 94; // of the next button
    MultiTapHandler _onVersion;
};
