#pragma once
#include "velos/Picker.h"

// Lets the player choose from the system's own list.
class NativePicker : public Picker {
public:
    explicit NativePicker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box);

    static bool isSupported();

    void show() override;
};
