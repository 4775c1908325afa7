#pragma once
#include "life/tables/TextTable.h"

// A row of one of the calendars: "Fixed", "Random", "Recurring" or "Kid".
struct GameEvent {
    std::string id;
    TableRow item;
};

// One page of an event as its table row describes it.
struct GameEventData {
    int type = 0; // of EventViewData, 0 for a row that is no page
    std::string id; // of the chat line, the dialog, the flow or the function
    int direction = 0;
    std::string dialogClass; // "YesNo", or "Excluded" for a dialog of its own
    int typeType = -1;
    bool useGivenData = false; // the event's data in place of typeType
};

// The block of an event: where it happens, who visits, what follows.
struct GameEventDetails {
    int backgroundId = -1;
    int npcId = -1;
    std::string sound;
    std::vector<GameEventData> eventDatas;
    bool isSad = false; // nobody smiles
};

// An event of a chapter's random pool.
struct RandomEvent {
    std::string id;
    bool isOnlyOnce = false;
    std::string exception; // while this holds, the event is not drawn
    bool isActive = true;
};
