#pragma once
#include "velos/VeloButton.h"

// A button with words on it, in the game's font.
class ButtonCustom : public VeloButton {
public:
    explicit ButtonCustom(const Texture& upState, const std::string& text = {}, const Texture& downState = {});

protected:
    ButtonCustom(const char* texture, const std::string& text, double fontSize);
};

class ButtonGreen : public ButtonCustom {
public:
    explicit ButtonGreen(const std::string& text = {});
};

class ButtonRed : public ButtonCustom {
public:
    explicit ButtonRed(const std::string& text = {}, bool isSmall = false);
};

class ButtonBlue : public ButtonCustom {
public:
    explicit ButtonBlue(const std::string& text = {});
};

class ButtonMenu : public ButtonCustom {
public:
    explicit ButtonMenu(const std::string& text = {});
};
