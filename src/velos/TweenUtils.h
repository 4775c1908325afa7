#pragma once
#include "base/Tween.h"

class DisplayObject;

// Slides and fades things. What has gone meanwhile is no longer moved, but the
// tween still ends and says so.
class TweenUtils {
public:
    TweenUtils() = delete;

    static void clearTween(const std::shared_ptr<Tween>& tween); // none is fine

    // Other tweens of the target go on: clear the one that this replaces.
    static std::shared_ptr<Tween> addTween(DisplayObject& target, double x, double y, double seconds = 0.5,
        const std::string& transition = Tween::EASE_OUT);
    // Comes to its place from so far away, and out of nothing. Buttons come from
    // less than 10 points, or a tap on the way would be a slip of the finger.
    static void bringIn(DisplayObject& target, double fromX, double fromY, double seconds = 0.35);
    // Takes the place of the given tween. A fade to the alpha that the target
    // already has is a plain wait.
    static std::shared_ptr<Tween> addAlphaTween(const std::shared_ptr<Tween>& tween, DisplayObject& target,
        double alpha, double seconds = 0.5, std::function<void()> onComplete = {});
};
