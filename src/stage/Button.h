#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

class Image;
class TextField;

// A picture, with or without a title, that sends "triggered" (bubbling) when a
// finger that came down on it is lifted over it. Without a picture for being
// held down it shrinks a little instead.
class Button : public Container {
public:
    explicit Button(const Texture& upState, const std::string& text = {}, const Texture& downState = {});

    bool enabled() const { return _enabled; }
    virtual void setEnabled(bool enabled); // a disabled one still covers what lies below it
    void setAlphaWhenDisabled(double alpha);
    void setScaleWhenDown(double scale) { _scaleWhenDown = scale; }

    const Texture& upState() const { return _upState; }
    void setUpState(const Texture& texture); // the button keeps its size
    const Texture& downState() const { return _downState; }
    void setDownState(const Texture& texture);

    std::string text() const;
    void setText(const std::string& text);
    TextField& title(); // its font, size, colour and place
    bool isDown() const { return _isDown; }

private:
    void onTouch(class TouchEvent& event);
    void setDown(bool isDown);
    void letGo(); // the finger is no longer its own
    void refresh();

    Texture _upState, _downState;
    std::shared_ptr<Container> _contents;
    std::shared_ptr<Image> _background;
    std::shared_ptr<TextField> _title;
    double _width, _height;
    double _scaleWhenDown = 0.9, _alphaWhenDisabled = 0.5;
    bool _enabled = true, _isHeld = false, _isDown = false;
};
