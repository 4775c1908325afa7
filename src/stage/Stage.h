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
    Point pixelAt(Point point) const; // of the window, where a point of the stage lies
    int frameRate() const { return 60; } // nominal
    uint32_t color() const { return _color; }
    void setColor(uint32_t color) { _color = color; }

    Bitmap snapshot(double scale = 1); // of the stage, without bars

    // For the device: a frame has passed, the finger did something (in pixels
    // of the window), the window has another size.
    void enterFrame(double seconds);
    void touch(Touch::Phase phase, Point pixel);
    void cancelTouch();
    // The finger that is down has caught something that was rolling.
    void takeNoTap();
    void setScreenSize(double width, double height);
    void render();
    uint64_t look(); // another number whenever render would draw something else
    // What left the stage in this frame may go now.
    static void releaseRemoved();
    // For what is told to go while it is not on the stage.
    static void keepUntilFrameEnds(std::shared_ptr<DisplayObject> object);

    DisplayObject* hitTest(Point point) override; // the stage itself, where nothing else is

private:
    Stage() = default;
    friend class Container;
    friend class DisplayObject;
    void joined(DisplayObject& object);
    void left(DisplayObject& object);
    void watchFrames(DisplayObject& object);
    void tell(const Touch& touch);
    bool isCovered(const DisplayObject& target);
    void paint(Painter& painter);

    Rectangle _viewport{0, 0, 960, 640};
    Point _screenSize{960, 640};
    uint32_t _color = 0;
    std::optional<Touch> _touch;
    Point _touchedAt; // the middle of its target when the finger came down
    std::vector<std::weak_ptr<DisplayObject>> _touched; // the target, and what held it when the finger came down
    std::vector<std::weak_ptr<DisplayObject>> _frameListeners;
};
