#include "velos/TweenUtils.h"

#include "stage/DisplayObject.h"

namespace {

std::shared_ptr<Tween> start(std::shared_ptr<Tween> tween)
{
    AnimationClock::instance().add(tween);
    return tween;
}

// Moves one of the target's values for as long as the target lives.
void animate(Tween& tween, DisplayObject& target, double (DisplayObject::*get)() const, double to,
    void (DisplayObject::*set)(double))
{
    const std::weak_ptr<DisplayObject> alive = target.weak_from_this();
    const auto from = [alive, get] {
        const auto object = alive.lock();
        return object ? (object.get()->*get)() : 0;
    };
    tween.animate(from, to, [alive, set](double value) {
        if (const auto object = alive.lock())
            (object.get()->*set)(value);
    });
}

}

void TweenUtils::clearTween(const std::shared_ptr<Tween>& tween)
{
    if (tween)
        AnimationClock::instance().remove(tween.get());
}

std::shared_ptr<Tween> TweenUtils::addTween(
    DisplayObject& target, double x, double y, double seconds, const std::string& transition)
{
    const auto tween = std::make_shared<Tween>(seconds, transition);
    animate(*tween, target, &DisplayObject::x, x, &DisplayObject::setX);
    animate(*tween, target, &DisplayObject::y, y, &DisplayObject::setY);
    return start(tween);
}

void TweenUtils::bringIn(DisplayObject& target, double fromX, double fromY, double seconds)
{
    const double x = target.x(), y = target.y();
    target.setPosition(x + fromX, y + fromY);
    addTween(target, x, y, seconds);
    target.setAlpha(0);
    addAlphaTween(nullptr, target, 1, seconds / 2);
}

std::shared_ptr<Tween> TweenUtils::addAlphaTween(const std::shared_ptr<Tween>& tween, DisplayObject& target,
    double alpha, double seconds, std::function<void()> onComplete)
{
    clearTween(tween);
    const auto fade = std::make_shared<Tween>(seconds);
    animate(*fade, target, &DisplayObject::alpha, alpha, &DisplayObject::setAlpha);
    fade->onComplete = std::move(onComplete);
    return start(fade);
}
