#include "online/GoogleAnalytics.h"

#include "base/Constants.h"
#include "stage/DeviceServices.h"

#include <map>

namespace {

struct Event {
    const char* category;
    const char* action;
};

const std::map<std::string, Event> EVENTS{
    {GoogleAnalytics::EVENT_START_GAME, {"gameplay", "start-game"}},
    {GoogleAnalytics::EVENT_COMPLETE_GAME, {"gameplay", "complete-game"}},
    {GoogleAnalytics::EVENT_FAIL_GAME, {"gameplay", "fail-game"}},
    {GoogleAnalytics::EVENT_COMPLETE_CHAPTER, {"gameplay", "complete-chapter"}},
    {GoogleAnalytics::EVENT_COMPLETE_ACT_1, {"gameplay", "complete-act-1"}},
    {GoogleAnalytics::EVENT_COMPLETE_ACT_2, {"gameplay", "complete-act-2"}},
    {GoogleAnalytics::EVENT_LOAD_GAME, {"gameplay", "load-game"}},
    {GoogleAnalytics::EVENT_SAVE_GAME, {"gameplay", "save-game"}},
    {GoogleAnalytics::EVENT_SHARE_SCREENSHOT, {"share", "screenshot"}},
    {GoogleAnalytics::EVENT_SHARE_MARRIAGE, {"share", "marriage"}},
    {GoogleAnalytics::EVENT_SHARE_PREGNANCY, {"share", "pregnancy"}},
    {GoogleAnalytics::EVENT_SHARE_BIRTH, {"share", "birth"}},
    {GoogleAnalytics::EVENT_SHARE_CAR, {"share", "car"}},
    {GoogleAnalytics::EVENT_SHARE_HOUSE, {"share", "house"}},
    {GoogleAnalytics::EVENT_SHARE_FIND_JOB, {"share", "find-job"}},
};

bool isStarted = false;

WebAnalytics* tracker()
{
    return isStarted ? DeviceServices::instance().webAnalytics.get() : nullptr;
}

}

void GoogleAnalytics::init()
{
    WebAnalytics* service = DeviceServices::instance().webAnalytics.get();
    isStarted = service && !Constants::GA_ID().empty();
    if (isStarted)
        service->start(Constants::GA_ID());
}

void GoogleAnalytics::trackView(const std::string& screen)
{
    if (WebAnalytics* service = tracker())
        service->trackView(screen);
}

void GoogleAnalytics::trackEventId(const std::string& id, bool hasValue, int value)
{
    const auto event = EVENTS.find(id);
    if (WebAnalytics* service = tracker(); service && event != EVENTS.end())
        service->trackEvent(
            event->second.category, event->second.action, hasValue ? std::optional{value} : std::nullopt);
}
