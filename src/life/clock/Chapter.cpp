#include "life/clock/Chapter.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/Chapters.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Pets.h"
#include "life/person/SpecialEvents.h"
#include "life/story/CommonEvents.h"
#include "life/story/GameEventParser.h"

std::unique_ptr<Chapter> Chapter::create(int chapterId)
{
    switch (chapterId) {
    case GameTimeline::CHAPTER_1: return std::make_unique<Chapter1>();
    case GameTimeline::CHAPTER_2: return std::make_unique<Chapter2>();
    case GameTimeline::CHAPTER_3: return std::make_unique<Chapter3>();
    case GameTimeline::CHAPTER_4: return std::make_unique<Chapter4>();
    default: return std::make_unique<Chapter5>();
    }
}

Chapter::Chapter(std::string music)
    : _chapterBgm(std::move(music))
{
}

Chapter::~Chapter() = default;

void Chapter::addFixedEvent(const Date& date, const std::string& id, int years, bool isRandom, int data, bool isPassive)
{
    for (int year = 0; year < years; ++year) {
        _fixedEvents.emplace_back(date.plusYears(year), id, isRandom, data);
        _fixedEvents.back().setIsPassive(isPassive);
    }
}

void Chapter::readTables(int chapterId)
{
    for (const GameEventSchedule& event : GameEventParser::getFixedEvents(chapterId))
        _fixedEvents.push_back(event);
    std::stable_sort(_fixedEvents.begin(), _fixedEvents.end(),
        [](const auto& one, const auto& other) { return one.isBefore(other); });
    _randomEvents = GameEventParser::getRandomEvents(chapterId);
}

std::vector<GameEventSchedule> Chapter::getFixedEvents(const Date& from, const Date& to) const
{
    std::vector<GameEventSchedule> events;
    std::copy_if(_fixedEvents.begin(), _fixedEvents.end(), std::back_inserter(events),
        [&](const auto& event) { return from <= event.date() && event.date() <= to; });
    return events;
}

std::string Chapter::getRandomEventId()
{
    auto& pool = _randomEvents;
    const int size = int(pool.size());
    if (size == 0)
        return {};
    const int first = Utils::getRandomInt(0, size - 1);
    for (int step = 0; step < size; ++step) {
        const auto drawn = pool.begin() + (first + step) % size;
        if (!drawn->isActive || !GameEventParser::hasEvent(drawn->id)
            || GameEventParser::parseException(drawn->exception))
            continue;
        const std::string id = drawn->id;
        for (RandomEvent& event : pool)
            event.isActive = true;
        drawn->isActive = false;
        if (drawn->isOnlyOnce)
            pool.erase(drawn);
        return id;
    }
    return {};
}

int Chapter::getKidIndex(const std::string& eventId) const
{
    return GameEventParser::getKidIndexForRandomEvent(eventId);
}

std::unique_ptr<EventViewData> Chapter::getEventViewData(const std::string& id, int data) const
{
    return GameEventParser::getEventDetails(id, data);
}

std::vector<std::string> Chapter::getDefaultThoughts() const
{
    const SpecialEvents& story = life().specialEvents();

    std::vector<std::string> ids{
        CommonEvents::ID_UPGRADE_SKILLS, CommonEvents::ID_EXERCISE, CommonEvents::ID_MEET_FRIENDS};
    for (int i = 0; i < life().pets().numPetsOwn(); ++i) {
        const bool isDog = life().pets().getPetAt(i).type() == Pet::TYPE_DOG;
        ids.push_back(isDog ? CommonEvents::ID_DOG_ACTIVITY : CommonEvents::ID_CAT_ACTIVITY);
    }
    if (today() >= story.setHobbiesDate())
        ids.push_back(CommonEvents::ID_HOBBY_THOUGHT);
    if (today() >= story.gradTripDate())
        ids.push_back(CommonEvents::ID_HOLIDAY);
    if (today() >= story.wisdomToothDate() && !story.isWisdomToothRemoved())
        ids.push_back(CommonEvents::ID_WISDOM_TOOTH_THOUGHT);
    if (story.isDadDialysisThoughtUnlocked() && !story.isKidneyTransplantDone() && story.isDadAlive())
        ids.push_back(CommonEvents::ID_DAD_DIALYSIS_THOUGHT);
    return ids;
}
