#pragma once
#include "stage/Container.h"

class TouchEvent;

// A box to tick. It only tells that it was tapped ("triggered", which does not
// bubble); the screen decides what is selected.
class FormButton : public Container {
public:
    static constexpr int TYPE_SQUARE = 0;
    static constexpr int TYPE_CIRCLE = 1;

    FormButton(int index, int type, double size, double borderThickness, uint32_t borderColor = 0,
        uint32_t unselectedColor = 0xCCCCCC, uint32_t selectedColor = 0x00DD00);

    int index() const { return _index; } // its place among its like
    bool isSelected() const { return _isSelected; }
    virtual void select(bool isSelected);

protected:
    int _index;
    std::shared_ptr<DisplayObject> _border, _unselectedFill, _selectedFill;
    bool _isSelected = false;

private:
    void onTouch(TouchEvent& event);
};
