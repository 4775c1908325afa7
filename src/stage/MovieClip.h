#pragma once
#include "base/AnimationClock.h"
#include "stage/Image.h"

// Pictures shown one after the other: a walk, a blinking bubble. It moves
// while it is on the animation clock.
class MovieClip : public Image, public Animated {
public:
    explicit MovieClip(std::vector<Texture> frames, double framesPerSecond = 12);

    void play() { _isPlaying = true; }
    void pause() { _isPlaying = false; }
    void stop(); // and back to the first frame
    bool isPlaying() const { return _isPlaying; }
    void setLoop(bool loop) { _loops = loop; } // else it sends "complete" on its last frame
    void setFps(double framesPerSecond) { _fps = framesPerSecond; }

    int numFrames() const { return int(_frames.size()); }
    int currentFrame() const { return _currentFrame; }
    void setCurrentFrame(int frame); // from 0

    void advance(double seconds) override;

private:
    std::vector<Texture> _frames;
    double _fps;
    double _time = 0; // since the current frame came up
    int _currentFrame = 0;
    bool _isPlaying = true;
    bool _loops = true;
};
