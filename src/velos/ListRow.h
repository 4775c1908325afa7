#pragma once
#include "stage/Container.h"

class TouchEvent;

// A line of a list that a tap opens and closes.
class ListRow : public Container {
public:
    static constexpr int STATE_NORMAL = 0;
    static constexpr int STATE_EXPANDED = 1;

    explicit ListRow(bool clickable = false);

    virtual void init(); // listens for taps, if it is clickable
    virtual void deinit();
    virtual void update() {} // shows what the life says now

    int state() const { return _state; }
    bool clickable() const { return _clickable; }
    int getCurrentHeight() const { return _heights.at(std::size_t(_state)); }

protected:
    // Flips the state; the row then changes its look and asks its list to
    // rearrange.
    virtual void handleTouch();

    bool _clickable;
    int _state = STATE_NORMAL;
    DisplayObject* _touchTarget = this; // itself, or a part of it
    std::vector<int> _heights; // one for each state

private:
    void onTouch(TouchEvent& event);
};
