#include "base/Date.h"
#include "base/Utils.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

TEST(Date, runsOverIntoTheNextMonthOrYear)
{
    EXPECT_EQ(Date(2014, 0, 31).plusMonths(1).text(), "2014-03-03");
    EXPECT_EQ(Date(2016, 0, 31).plusMonths(1).text(), "2016-03-02");
    EXPECT_EQ(Date(2016, 1, 29).plusYears(10).text(), "2026-03-01");
    EXPECT_EQ(Date(2014, -1, 1).text(), "2013-12-01");
    EXPECT_EQ(Utils::getLastDayOfMonth(2016, 1).text(), "2016-02-29");
    EXPECT_EQ(Utils::getLastDayOfMonth(2015, 12).text(), "2016-01-31");
    EXPECT_EQ(Utils::getDateOfNewYear(2015).text(), "2016-01-01");
    EXPECT_EQ(Date(2014, 5, 1).weekday(), 0);
}

TEST(Date, survivesAJourneyToAnotherTimeZone)
{
    const auto travel = [](const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    };
    for (const char* home : {"Asia/Singapore", "America/Los_Angeles", "Pacific/Auckland"}) {
        for (const Date day : {Date(1990, 4, 14), Date(2016, 0, 31)}) {
            travel(home);
            const auto saved = double(day.milliseconds());
            for (const char* zone : {"Asia/Singapore", "Europe/Berlin", "Asia/Kolkata", "America/Los_Angeles",
                     "Pacific/Honolulu", "Pacific/Kiritimati"}) {
                travel(zone);
                EXPECT_EQ(Date::fromMilliseconds(saved), day) << home << " to " << zone;
                EXPECT_EQ(Date::fromMilliseconds(double(day.milliseconds())), day) << zone;
            }
        }
    }
    travel("UTC");
}
