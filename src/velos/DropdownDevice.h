#pragma once
#include "stage/Container.h"

class DropdownDeviceList;
class Quad;
class TextField;
class TouchEvent;
class Tween;

// The sheet at the bottom of the screen with one or more wheels to turn. "Done"
// and a tap beside the sheet both confirm: "change", then "picker_done".
class DropdownDevice : public Container {
public:
    static constexpr int HEIGHT = 106; // of the wheels; a third of the stage

    explicit DropdownDevice(const std::string& fontName = {});

    void show(); // above everything else
    void hide();

    const std::vector<std::shared_ptr<DropdownDeviceList>>& lists() const { return _lists; }
    void setLists(std::vector<std::shared_ptr<DropdownDeviceList>> lists); // side by side, in the middle

private:
    enum State { HIDDEN, SLIDING_IN, SHOWN, SLIDING_OUT };

    void slide(State during, double y, std::function<void()> onComplete);
    void confirm();
    void onTouch(TouchEvent& event);
    void onRemoved();

    std::shared_ptr<Quad> _catcher;
    std::shared_ptr<Container> _panel, _clip;
    std::shared_ptr<TextField> _btnDone, _btnCancel;
    std::vector<std::shared_ptr<DropdownDeviceList>> _lists;
    std::shared_ptr<Tween> _tween;
    State _state = HIDDEN;
};
