#pragma once
#include "stage/Container.h"
#include "stage/Image.h"

class TouchEvent;

// A disk that a finger turns like an old telephone's: it sends "spin" with the
// degrees turned since the last time, and leaves the turning to its owner. Its
// x and y are its middle.
class SpinDisk : public Container {
public:
    // Too near the middle a finger turns nothing: as far as the small disk's
    // scale of the radius.
    explicit SpinDisk(const Texture& big, double bigScale = 1, const Texture& small = {}, double smallScale = 0.25);

    double radius() const { return _radius; } // of the big disk at scale 1
    Image& diskBig() const { return *_diskBig; }
    Image& diskSmall() const { return *_diskSmall; }

private:
    void onTouch(TouchEvent& event);

    double _radius;
    std::shared_ptr<Image> _diskBig, _diskSmall;
    bool _isTouchStarted = false;
    double _lastAngle = 0;
};
