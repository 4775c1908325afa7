#include "velos/SpinDisk.h"

#include "stage/Touch.h"
#include "velos/VeloEvent.h"

#include <numbers>

SpinDisk::SpinDisk(const Texture& big, double bigScale, const Texture& small, double smallScale)
    : _radius(big.width() / 2)
{
    const auto addDisk = [this](const Texture& texture, double scale) {
        const auto disk = addChild(std::make_shared<Image>(texture));
        disk->setPivot(texture.width() / 2, texture.height() / 2);
        disk->setScale(scale);
        return disk;
    };
    _diskBig = addDisk(big, bigScale);
    _diskSmall = addDisk(small ? small : big, smallScale);
    addEventListener(TouchEvent::TOUCH, this, &SpinDisk::onTouch);
}

void SpinDisk::onTouch(TouchEvent& event)
{
    constexpr double SLIP = 2; // points beside the disk that still turn it
    const Touch& touch = event.touch();
    if (touch.phase == Touch::ENDED) {
        _isTouchStarted = false;
        return;
    }
    const Point point = touch.location(*this);
    const double distance = std::hypot(point.x, point.y), edge = _radius * _diskBig->scaleX();
    const double angle = std::atan2(point.y, point.x) * 180 / std::numbers::pi;
    if (touch.phase == Touch::BEGAN) {
        _isTouchStarted = distance < edge;
    } else if (_isTouchStarted && distance >= _radius * _diskSmall->scaleX() && distance <= edge + SLIP) {
        const double turned = std::remainder(angle - _lastAngle, 360);
        _lastAngle = angle; // before the call: it may drop the disk
        dispatchEventWith(VeloEvent::SPIN, false, turned);
        return;
    }
    _lastAngle = angle;
}
