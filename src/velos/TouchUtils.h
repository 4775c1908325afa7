#pragma once

#include <functional>

class DisplayObject;
class Listener;
class TouchEvent;

// Did the finger do this on that object, and is it still over it? One that
// slides off and lifts elsewhere, or scrolls the list, has changed its mind.
class TouchUtils {
public:
    TouchUtils() = delete;

    static bool checkTouchEnded(const TouchEvent& event, const DisplayObject& object, bool inBounds = true);
    static bool checkTouchMoved(const TouchEvent& event, const DisplayObject& object, bool inBounds = true);

    // For what is no button and is tapped all the same.
    static void whenTapped(DisplayObject& object, const Listener* owner, std::function<void()> call);
};
