#pragma once
#include "velos/OverlayPopup.h"

class VeloButton;

// A few things to choose from, on a small panel over the wallet. It is made for
// one time, and closed by every choice and by a tap beside it.
class WalletMenu : public OverlayPopup {
public:
    explicit WalletMenu(const std::string& title);

    VeloButton& addChoice(const std::string& words, std::function<void()> call);
    void show() override;

private:
    double _nextChoice;
};
