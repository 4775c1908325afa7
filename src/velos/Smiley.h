#pragma once
#include "stage/Container.h"

class Image;

// The face at a meter: how the player feels about it.
class Smiley : public Container {
public:
    void update(int value); // 0 to 100

private:
    const char* _face = nullptr;
    std::shared_ptr<Image> _image;
};
