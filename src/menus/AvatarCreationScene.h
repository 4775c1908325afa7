#pragma once
#include "app/Scene.h"

class DatePicker;
class StageNativeText;

// The player's name and birthday. The year is given: everybody starts to work
// at the same age.
class AvatarCreationScene : public Scene {
public:
    AvatarCreationScene();

    Signal<> okSignal, backSignal;

private:
    void addForm();
    void onOk();

    std::shared_ptr<StageNativeText> _name;
    std::shared_ptr<DatePicker> _birthday;
};
