#pragma once
#include "velos/PopupPersist.h"

// A popup for one time. Whoever hears closedSignal finds it whole; it dies at
// the end of that frame.
class Popup : public PopupPersist {
public:
    void hide() override;
};
