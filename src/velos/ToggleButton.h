#pragma once
#include "velos/VeloButton.h"

// A button with two looks. What it does with a tap depends on who listens: for
// "toggle" each tap flips it; for "pressed" a tap selects it once, and the
// screen puts it back when another one is chosen.
class ToggleButton : public VeloButton {
public:
    ToggleButton(const Texture& defaultSkin, const Texture& selectedSkin, const std::string& title = {},
        const std::string& fontName = {}, double fontSize = 12, uint32_t fontColor = 0);

    const Texture& defaultSkin() const { return _defaultSkin; }
    void setDefaultSkin(const Texture& skin);
    const Texture& selectedSkin() const { return _selectedSkin; }
    void setSelectedSkin(const Texture& skin);
    virtual void setTitle(const std::string& title);

    bool isSelected() const { return upState() == _selectedSkin; }
    // Sends "toggle", also when nothing changed; ignored while disabled.
    virtual void select(bool isSelected);

protected:
    void listenersChanged(const std::string& type) override;

private:
    void onToggle() { select(!isSelected()); }
    void onPressed();

    Texture _defaultSkin, _selectedSkin;
};
