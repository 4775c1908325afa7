#pragma once
#include "stage/Container.h"

class RoundedQuad;
class TextField;

// What the player works as, and for how much. Nothing while out of work. It grows
// upwards from y 0, as long as the title needs.
class ProfileInfo : public Container {
public:
    ProfileInfo();
    void update();

private:
    std::shared_ptr<RoundedQuad> _plate;
    std::shared_ptr<TextField> _text;
};
