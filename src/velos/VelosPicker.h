#pragma once
#include "velos/Picker.h"

class DropdownDevice;
class DropdownDeviceList;

// Lets the player choose with a wheel that slides up from the bottom.
class VelosPicker : public Picker {
public:
    explicit VelosPicker(const std::string& fontName, double fontSize, std::shared_ptr<DisplayObject> box);

    void init() override;
    void deinit() override;
    void show() override;
    void hide() override;
    void setSelectedIndex(int index) override;

private:
    void onChange();
    void onDone();
    void onCancel();

    std::shared_ptr<DropdownDevice> _device;
    std::shared_ptr<DropdownDeviceList> _wheel;
};
