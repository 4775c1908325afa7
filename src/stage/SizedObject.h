#pragma once
#include "stage/DisplayObject.h"

// Fills whatever size it is given: its width and height are its own, not a scale.
class SizedObject : public DisplayObject {
public:
    double width() const override;
    double height() const override;
    void setWidth(double width) override;
    void setHeight(double height) override;
    Rectangle localBounds() const override { return {0, 0, _width, _height}; }

protected:
    SizedObject(double width, double height);
    virtual void resized() {}

    double _width, _height;
};
