#pragma once
#include "stage/Container.h"

// A second place beside the first: the insurer's desk, while the player still
// lies in bed.
class SplitScreen : public Container {
public:
    static constexpr int ID_INSURANCE = 0;

    void change(int id);
    void clear() { removeChildren(); }
};
