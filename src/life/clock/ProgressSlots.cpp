#include "life/clock/ProgressSlots.h"

#include "life/GameManager.h"
#include "life/person/Player.h"

void ProgressSlots::setSlot(int index, const std::string& text)
{
    if (int(slots.size()) <= index)
        slots.resize(index + 1);
    slots[index] = text;
}

int ProgressSlots::length() const
{
    return life().player().isMale() ? 3 : 4;
}
