#pragma once
#include "stage/Container.h"
#include "velos/ScrollHandler.h"

// What the player must accept before the first game, and again with every new
// version.
class Disclaimer : public Container {
public:
    Disclaimer();

private:
    void onAccept();

    ScrollHandler _scrolling;
};
