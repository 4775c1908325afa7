#pragma once
#include "stage/Container.h"

class TextField;

// What the player works as, and for how much. Nothing while out of work.
class ProfileInfo : public Container {
public:
    ProfileInfo();
    void update();

private:
    std::shared_ptr<TextField> _text;
};
