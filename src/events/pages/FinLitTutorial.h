#pragma once
#include "velos/Popup.h"

// The first time that aunt, uncle and cousin look in: ask one of them.
class FinLitTutorial : public Popup {
public:
    FinLitTutorial();
    bool coversTopTray() const override { return true; }

private:
    void pointAt(const Rectangle& place, std::function<void()> whenTapped);
};
