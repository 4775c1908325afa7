#pragma once
#include "velos/ToggleButton.h"

// One of a row of tabs; its id is its place.
class Tab : public ToggleButton {
public:
    using ToggleButton::ToggleButton;

    int id() const { return _id; }
    void setId(int id) { _id = id; }

    // Some tabs write their title themselves.
    virtual void setFontName(const std::string& name);
    virtual void setFontSize(double size);
    virtual void setFontColor(uint32_t color);

private:
    int _id = 0;
};
