#pragma once
#include "stage/Button.h"

// Switches music or sound effects on and off; off is grey.
class ButtonSfx : public Button {
public:
    explicit ButtonSfx(const Texture& texture);

    bool isEnabled() const { return !filter(); }
    void setIsEnabled(bool isEnabled); // always sends "change"

private:
    void onTriggered() { setIsEnabled(!isEnabled()); }

    std::shared_ptr<ColorMatrixFilter> _grayFilter;
};
