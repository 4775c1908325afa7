#include "life/clock/Chapters.h"

#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/cards/CreditCard.h"
#include "life/story/CommonEvents.h"
#include "life/story/Sounds.h"

Chapter1::Chapter1()
    : Chapter(Sounds::BGM_20)
{
    constexpr bool IS_RANDOM = false, IS_PASSIVE = true;
    addFixedEvent(
        CreditCard::APPLICATION_AVAILABLE_DATE(), CommonEvents::ID_CHECK_DAYLINE_CARD, 1, IS_RANDOM, 0, IS_PASSIVE);
    readTables(GameTimeline::CHAPTER_1);
}

Date Chapter1::getNextRandomEventDate(const Date& date) const
{
    // The first weeks are busy enough without chance.
    const Date start = life().GAME_START_DATE_OBJECT();
    if (date.year() == start.year() && date.month() == start.month())
        return {start.year(), start.month() + 2, 2};
    constexpr int RANDOM_EVENT_INTERVAL = 28;
    return date.plusDays(RANDOM_EVENT_INTERVAL);
}

Chapter2::Chapter2()
    : Chapter(Sounds::BGM_20)
{
    readTables(GameTimeline::CHAPTER_2);
}

Chapter3::Chapter3()
    : Chapter(Sounds::BGM_40)
{
    readTables(GameTimeline::CHAPTER_3);
}

Chapter4::Chapter4()
    : Chapter(Sounds::BGM_40)
{
    readTables(GameTimeline::CHAPTER_4);
}

Chapter5::Chapter5()
    : Chapter(Sounds::BGM_40)
{
    readTables(GameTimeline::CHAPTER_5);
}
