#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

class Image;
class Quad;
class TextField;
class TouchEvent;

// A knob on a bar: the player drags it to choose a whole number. Whatever sets
// the number sends "change". It is placed by the left end of its bar: the knob and
// the labels reach out on all sides.
class Slider : public Container {
public:
    Slider(int min, int max, int step, int value, const std::string& fontName = {}, double fontSize = 12,
        uint32_t fontColor = 0);

    virtual void init(int min, int max, int step, int value); // another range, on the same bar

    int value() const { return _value; }
    void setValue(int value); // as given, also one that no finger could reach
    bool enabled() const { return !filter(); }
    void setEnabled(bool enabled);
    int rangeWidth() const; // of the bar, as it is drawn
    void setRangeWidth(int width);
    uint32_t fontColor() const;
    void setFontColor(uint32_t color);

protected:
    struct Skin {
        Texture bar, knob;
        std::string fontName;
        double fontSize;
        uint32_t fontColor;
        double length = 0; // of the way from one end to the other; 0: that of the bar
    };
    Slider(const Skin& skin, int min, int max, int step, int value);

    // The number changed: moves the knob, writes the number, tells the listeners.
    virtual void updateSlider();
    virtual void formatLabel(TextField& label, int number);
    virtual void onTouch(TouchEvent& event);

    int _min, _max;
    std::shared_ptr<Image> _bg, _circle;
    std::shared_ptr<TextField> _minLabel, _maxLabel, _valueLabel;
    double _bgWidth; // points of its own space that stand for the whole range

private:
    double positionOf(int value) const;

    int _step, _value;
    double _grip = 0; // how far from the knob's place the finger holds it
    std::shared_ptr<ColorMatrixFilter> _grayFilter;
};
