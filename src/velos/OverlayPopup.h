#pragma once
#include "velos/PopupPersist.h"

class Quad;
class TouchEvent;

// A small popup on the dimmed screen. After init, a tap beside its panel
// closes it.
class OverlayPopup : public PopupPersist {
public:
    explicit OverlayPopup(bool isBig = false);

    // Ends the listening for taps; its signals stay connected, because hide
    // still has to be heard.
    void deinit() override;

protected:
    // Call it when the popup is shown, or replace it to decide what closes it.
    virtual void init();

    std::shared_ptr<Quad> _overlay;
    std::shared_ptr<DisplayObject> _panel; // the contents lie on it

private:
    void onTouch(TouchEvent& event);
};
