#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

// A stack of pictures of which one shows.
class StaticClip : public Container {
public:
    explicit StaticClip(const std::vector<Texture>& frames);

    int currentFrame() const { return _currentFrame; } // from 1; 0 when there are none
    void setCurrentFrame(int frame);
    int totalFrames() const { return numChildren(); }

private:
    int _currentFrame = 0;
};
