#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

class Image;
class TextField;
class TouchEvent;

// A framed button with a picture, a title or both. As a toggle it stays down
// until the next tap; as a push button it is down only under the finger. Its
// "triggered" does not bubble.
class ButtonIconTitle : public Container {
public:
    ButtonIconTitle(double width, double height, const Texture& icon = {}, const std::string& title = {},
        double borderThickness = 2);

    // A toggle tells this too, also when a screen does it.
    void toggle(bool isDown);
    bool isDown() const { return _isDown; }
    void setUseAsToggle(bool useAsToggle);
    bool enabled() const { return _enabled; }
    void setEnabled(bool enabled) { _enabled = enabled; } // looks the same

    void setIconColor(uint32_t color);
    void removeColor();
    Image* icon() const { return _icon.get(); } // none if it was made without
    TextField* titleLabel() const { return _title.get(); }

    double borderThickness() const { return _borderThickness; }
    double width() const override; // without the border; the height is with it

private:
    void onTouch(TouchEvent& event);

    double _width, _borderThickness;
    std::shared_ptr<DisplayObject> _downLook, _upLook;
    std::shared_ptr<Image> _icon;
    std::shared_ptr<TextField> _title;
    bool _isDown = true;
    bool _enabled = true;
    bool _isToggle = true;
};
