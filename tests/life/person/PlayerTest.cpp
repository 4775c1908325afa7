#include "life/person/Player.h"

#include "life/clock/GameTimeline.h"
#include "life/person/Attributes.h"
#include "life/person/Illness.h"
#include "life/person/Thoughts.h"
#include "tests/life/Life.h"

class PlayerTest : public Life {};

TEST_F(PlayerTest, isAYearYoungerUntilTheFirstBirthday)
{
    struct Case {
        Date birthday;
        int age;
        std::string first;
    };
    const Case cases[]{
        {{1990, 5, 1}, 24, "2015-06-01"},
        {{1990, 5, 2}, 23, "2014-06-02"},
        {{1990, 11, 31}, 23, "2014-12-31"},
        {{1990, 0, 1}, 24, "2015-01-01"},
    };
    for (const Case& test : cases) {
        life.reset();
        life.player().setGender(Player::GENDER_FEMALE);
        life.player().setBirthday(test.birthday);
        EXPECT_EQ(life.player().age(), test.age);
        EXPECT_EQ(life.gameTimeline().schedule().front().date().text(), test.first);
    }
}

TEST_F(PlayerTest, metersStayBetweenZeroAndAHundred)
{
    Attributes& attributes = life.attributes();
    std::vector<double> fills;
    Listener listener;
    attributes.updatedSignal.add(&listener, [&](Attributes::Id, double fill, bool) { fills.push_back(fill); });
    attributes.addPoint(Attributes::HEALTH, 0);
    attributes.setAttribute(Attributes::STRESS, 95);
    attributes.addPoint(Attributes::STRESS, 10);
    attributes.addPoint(Attributes::SOCIAL, -21);
    EXPECT_EQ(fills, (std::vector<double>{1.0, 0.0}));
    EXPECT_EQ(attributes.getChangeInAttribute(Attributes::SOCIAL), -20);
    attributes.endEpisode();
    EXPECT_EQ(attributes.getChangeInAttribute(Attributes::SOCIAL), 0);
}

TEST_F(PlayerTest, fallsSickTheMoreOftenTheLessHealthy)
{
    struct Case {
        int health, countdown;
        double luckiest; // the highest draw that still makes ill
    };
    for (const Case& test : {Case{29, 3, 71.5 / 101}, Case{47, 4, 53.5 / 101}, Case{100, 10, 0.5 / 101}}) {
        life.illness().reset();
        life.attributes().setAttribute(Attributes::HEALTH, test.health);
        Random::life().script({test.luckiest + 1.0 / 101, test.luckiest});
        EXPECT_FALSE(life.illness().rollIll());
        EXPECT_TRUE(life.illness().rollIll());
        life.illness().gotIll();
        EXPECT_EQ(life.illness().noSickCountdown(), test.countdown);
        EXPECT_FALSE(life.illness().rollIll());
    }
    EXPECT_EQ(life.thoughts().turnsLeft(), -3);
}
