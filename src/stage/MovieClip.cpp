#include "stage/MovieClip.h"

MovieClip::MovieClip(std::vector<Texture> frames, double framesPerSecond)
    : Image(frames.empty() ? Texture{} : frames.front())
    , _frames(std::move(frames))
    , _fps(framesPerSecond)
{
}

void MovieClip::stop()
{
    _isPlaying = false;
    setCurrentFrame(0);
}

void MovieClip::setCurrentFrame(int frame)
{
    _currentFrame = frame;
    _time = 0;
    if (frame >= 0 && frame < numFrames())
        setTexture(_frames[std::size_t(frame)]);
}

void MovieClip::advance(double seconds)
{
    if (!_isPlaying || _frames.empty() || _fps <= 0)
        return;
    const double time = _time + seconds;
    const int passed = int(time * _fps + 1e-6);
    if (passed == 0) {
        _time = time;
        return;
    }
    const int next = _currentFrame + passed;
    if (!_loops && next >= numFrames()) {
        _isPlaying = false;
        setCurrentFrame(numFrames() - 1);
        dispatchEventWith(Event::COMPLETE);
        return;
    }
    setCurrentFrame(next % numFrames());
    _time = std::max(0.0, time - passed / _fps);
}
