#pragma once
#include "base/AnimationClock.h"
#include "stage/Image.h"

// Pictures shown one after the other: a walk, a blinking bubble. It moves
// while it is on the animation clock.
class MovieClip : public Image, public Animated {
public:
    explicit MovieClip(std::vector<Texture> frames, double framesPerSecond);

    void play() { _isPlaying = true; }
    void stop(); // and back to the first frame
    void setFrames(std::vector<Texture> frames); // in midstep

    void advance(double seconds) override;

private:
    void show(std::size_t frame);

    std::vector<Texture> _frames;
    const double _fps;
    double _time = 0; // since the current frame came up
    std::size_t _currentFrame = 0;
    bool _isPlaying = true;
};
