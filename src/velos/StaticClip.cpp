#include "velos/StaticClip.h"

#include "stage/Image.h"

StaticClip::StaticClip(const std::vector<Texture>& frames)
{
    for (const Texture& frame : frames)
        addChild(std::make_shared<Image>(frame));
    setCurrentFrame(1);
}

void StaticClip::setCurrentFrame(int frame)
{
    _currentFrame = std::min(std::max(frame, 1), totalFrames());
    for (int i = 0; i < totalFrames(); ++i)
        childAt(i)->setVisible(i == _currentFrame - 1);
}
