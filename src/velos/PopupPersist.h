#pragma once
#include "stage/Container.h"

// A popup that stays alive and can be shown again: the wallet, the pause menu.
class PopupPersist : public Container {
public:
    virtual void show();
    virtual void hide(); // off the stage first, then closedSignal
    virtual void deinit(); // nobody hears its signals any more

    Signal<>& addToThoughtSignal() { return _addToThoughtSignal; } // the player wants to think about it
    Signal<>& closedSignal() { return _closedSignal; }
    Signal<std::string>& miscSignal() { return _miscSignal; } // something for whoever shows it

    virtual bool isFlow() const { return false; }
    virtual bool hasVisitor() const { return false; } // of its own, in the place of the game's
    virtual bool coversTopTray() const { return false; } // it lies above the pause button
    virtual bool takesCorner() const { return false; } // it has a button of its own in that place

private:
    Signal<> _addToThoughtSignal, _closedSignal;
    Signal<std::string> _miscSignal;
    bool _isHiding = false;
};
