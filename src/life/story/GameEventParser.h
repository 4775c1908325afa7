#pragma once
#include "base/Date.h"
#include "life/script/ScriptParser.h"
#include "life/story/EventViewData.h"
#include "life/story/GameEvent.h"

#include <memory>

class GameEventSchedule;

// The game's calendar and the pages of its events, out of six tables.
class GameEventParser {
public:
    GameEventParser() = delete;

    static void parseFixedEvents(const std::string& table, const std::string& text);
    static void parseRandomEvents(const std::string& table, const std::string& text);
    static void parseRecurringEvents(const std::string& table, const std::string& text);
    static void parseKidEvents(const std::string& table, const std::string& text);
    static void parseEventDetails(const std::string& table, const std::string& text);
    static void parseFunctions(const std::string& table, const std::string& text);

    // Chapters count from 0. Dates with a range are drawn anew at every call,
    // and dates that the story remembers are written into SpecialEvents.
    static std::vector<GameEventSchedule> getFixedEvents(int chapter);
    static bool isRemembered(const std::string& date); // "gradTripDate"
    static std::vector<RandomEvent> getRandomEvents(int chapter);
    static std::vector<GameEventSchedule> getRecurringEvents();
    static int recurringType(const std::string& name); // of "YEARLY", RECURRING_NONE for an unknown one
    // The life plan of a newborn child, which is already among the player's.
    static std::vector<GameEventSchedule> getKidEvents(int kid, const Date& birthday);

    static bool hasEvent(const std::string& id);
    // The pages with their words as they stand now; none for an unknown event.
    static std::unique_ptr<EventViewData> getEventDetails(const std::string& id, int data = 0);
    static const GameEventDetails* getBlock(const std::string& id);

    // An id without a row runs the custom action of that name.
    static const FunctionRow& getFunction(const std::string& id);
    static bool hasFunction(const std::string& id);

    // Whether a random event stays out of the draw; "<kid>" is any child.
    static bool parseException(const std::string& condition);
    static int getKidIndexForRandomEvent(const std::string& id);

    static std::string parseSoundName(const std::string& name);
};
