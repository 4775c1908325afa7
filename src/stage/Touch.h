#pragma once
#include "stage/Event.h"
#include "stage/Geometry.h"

#include <memory>

// The finger (or the mouse) on the stage. It belongs to the object on which it
// began until it is lifted, wherever it goes meanwhile.
struct Touch {
    enum Phase { BEGAN, MOVED, ENDED };

    Phase phase = BEGAN;
    Point position; // on the stage
    Point previousPosition;
    std::shared_ptr<DisplayObject> target;
    // It has carried along what it began on, stopped it, or something has come
    // up over that: the player means no button.
    bool isNoTap = false;

    Point location(const DisplayObject& space) const;
    bool isOn(const DisplayObject& object) const; // on it or on anything inside it
};

// Told to the object under the finger, then to its parents up to the stage.
class TouchEvent : public Event {
public:
    static constexpr const char* TOUCH = "touch";

    explicit TouchEvent(const Touch& touch);

    const Touch& touch() const { return _touch; }
    // The touch, if it is in this phase and on this object or inside it.
    const Touch* getTouch(const DisplayObject& object, Touch::Phase phase) const;

private:
    Touch _touch;
};
