#pragma once
#include "velos/PopupPersist.h"

class VeloButton;

// The game stands still: go on, save, or leave. What is being decided must be
// decided first, since no save could hold half of it.
class PauseMenu : public PopupPersist {
public:
    PauseMenu();

    static Signal<> btnBackToMenuSignal; // the player leaves this life

    void update(bool hidesGameButtons);
    bool coversTopTray() const override { return true; }

private:
    std::shared_ptr<VeloButton> addButton(const char* title, void (PauseMenu::*call)(), double y);
    void save();
    void askToLeave();

    std::shared_ptr<VeloButton> _btnMainMenu, _btnSave;
};
