#pragma once
#include "stage/Button.h"

// Turns the page of a list. It points left; mirror it for the other way.
class ButtonArrow : public Button {
public:
    ButtonArrow();
};
