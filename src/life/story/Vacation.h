#pragma once
#include "life/story/EventViewData.h"
#include "life/story/NpcId.h"

#include <memory>
#include <string>

// A trip abroad, as it is seen on the beach. Most travellers come home rested;
// some see a hospital first.
struct Vacation {
    int companion = NpcId::ID_NON;
    bool isInsured = false;
    std::string destination; // "Japan"
    int tier = 0; // how dear the trip is: 0, 1 or 2
    bool isCarefree = false; // the graduation trip always ends well
    bool isWithKids = true; // when the companion is the partner

    // The insurer's side of the screen, between the traveller's lines.
    std::function<void()> showInsurer = [] {};
    std::function<void()> hideInsurer = [] {};

    // Asked once, when the beach has been looked at long enough: what happens
    // to a traveller who falls ill, nothing for all others.
    std::shared_ptr<const EventViewData> fallSick() const;
};
