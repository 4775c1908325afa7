#pragma once
#include "stage/Container.h"
#include "velos/CenterScrollHandler.h"

class Quad;
class TouchEvent;
class Tween;

// One wheel of the sheet. What the player has turned to is only confirmed with
// the sheet.
class DropdownDeviceList : public Container {
public:
    static constexpr int ITEM_HEIGHT = 35; // a ninth of the stage

    DropdownDeviceList(int width, const std::vector<std::string>& items, const std::string& fontName = {});
    ~DropdownDeviceList() override;

    double width() const override; // the words are as wide as the wheel

    // The wheel has come to rest on this row.
    void setOnChange(std::function<void(int)> call) { _onChange = std::move(call); }

    void update(); // turns back to the confirmed row
    void selectCurrent(); // confirms the row turned to

    int selectedIndex() const { return _confirmed; }
    void setSelectedIndex(int index);

    // Only so many of the first rows can be chosen; the others are grey, and
    // the wheel turns back from them.
    void setEnabled(int count);

private:
    int numItems() const { return _items->numChildren(); }
    int rowInTheMiddle() const;
    double positionOf(int index) const;
    void clearTween();
    void stopRolling();
    void rollTo(int row); // the nearest one that can be chosen
    void onStopDrag();
    void onTouch(TouchEvent& event);
    void checkDisabled();

    std::shared_ptr<Quad> _catcher;
    std::shared_ptr<Container> _items;
    int _confirmed = 0, _pending = 0, _enabledCount;
    std::function<void(int)> _onChange;
    CenterScrollHandler _scroll;
    std::shared_ptr<Tween> _tween;
};
