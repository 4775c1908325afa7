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
    show(0);
}

void MovieClip::setFrames(std::vector<Texture> frames)
{
    _frames = std::move(frames);
    if (_currentFrame < _frames.size())
        setTexture(_frames[_currentFrame]);
}

void MovieClip::show(std::size_t frame)
{
    _currentFrame = frame;
    _time = 0;
    if (frame < _frames.size())
        setTexture(_frames[frame]);
}

void MovieClip::advance(double seconds)
{
    if (!_isPlaying || _frames.empty())
        return;
    const double time = _time + seconds;
    const auto passed = std::size_t(time * _fps + 1e-6);
    if (passed > 0)
        show((_currentFrame + passed) % _frames.size());
    _time = std::max(0.0, time - double(passed) / _fps);
}
