#pragma once
#include "stage/Bitmap.h"
#include "stage/Container.h"
#include "stage/Touch.h"

// What the player sees: 480 by 320 points, fitted whole into the middle of any
// window, with bars where the shapes differ.
class Stage : public Container {
public:
    static constexpr double WIDTH = 480;
    static constexpr double HEIGHT = 320;

    static Stage& instance();

    double contentScale() const { return _viewport.width / WIDTH; } // pixels a point
    const Rectangle& viewport() const { return _viewport; } // where it lies in the window, in pixels
    Point screenSize() const { return _screenSize; } // of the window, in pixels
    int frameRate() const { return 60; } // nominal
    uint32_t color() const { return _color; }
    void setColor(uint32_t color) { _color = color; }

    // Every object that joins or leaves, also inside something else.
    Signal<DisplayObject&> joinedSignal;
    Signal<DisplayObject&> leftSignal;

    // Lies above the stage and counts in pixels of the window: for what the
    // player types into.
    Container& nativeLayer() { return *_nativeLayer; }

    Bitmap snapshot(double scale = 1); // of the stage alone, without bars

    // For the device: a frame has passed, the finger did something (in pixels
    // of the window), the window has another size.
    void enterFrame(double seconds);
    void touch(Touch::Phase phase, Point pixel);
    void cancelTouch();
    void setScreenSize(double width, double height);
    void render();
    // What left the stage in this frame may go now.
    static void releaseRemoved();

    Stage();

private:
    friend class Container;
    friend class DisplayObject;
    void joined(DisplayObject& object);
    void left(DisplayObject& object);

    Rectangle _viewport{0, 0, 960, 640};
    Point _screenSize{960, 640};
    uint32_t _color = 0;
    std::shared_ptr<Container> _nativeLayer;
    std::optional<Touch> _touch;
    std::vector<DisplayObject*> _frameListeners;
};
