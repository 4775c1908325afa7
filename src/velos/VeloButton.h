#pragma once
#include "stage/Button.h"

// A button that turns grey, but stays solid, while it can't be pressed.
class VeloButton : public Button {
public:
    explicit VeloButton(const Texture& upState, const std::string& text = {}, const Texture& downState = {});

    // Enabling takes off any filter; disabling keeps one that is already worn.
    void setEnabled(bool enabled) override;

private:
    std::shared_ptr<ColorMatrixFilter> _grayFilter;
};
