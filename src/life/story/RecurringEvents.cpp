#include "life/story/RecurringEvents.h"

#include "life/story/GameEventParser.h"

std::vector<GameEventSchedule> RecurringEvents::getEventSchedules()
{
    return GameEventParser::getRecurringEvents();
}
