#pragma once
#include "velos/OverlayPopup.h"

class VeloButton;

// A few things to choose from, on a small panel over the wallet. It is made for
// one time; a choice says itself whether it closes the menu.
class WalletMenu : public OverlayPopup {
public:
    explicit WalletMenu(bool isBig = false);

    // What the choices are about, above them: words or a picture.
    void setTitle(const std::string& title);
    void setHeading(const std::shared_ptr<DisplayObject>& heading);
    VeloButton& addChoice(const std::string& words, std::function<void()> call);

    void show() override;

private:
    void arrange();

    std::vector<std::shared_ptr<DisplayObject>> _lines;
};
