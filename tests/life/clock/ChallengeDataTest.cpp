#include "life/clock/ChallengeData.h"

#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/loans/CollegeLoan.h"
#include "life/money/loans/Loans.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "tests/life/Life.h"

// Which trips are enough to win, on the New Year's Day that ends the game.
struct Trips {
    const char* name;
    int gender;
    std::vector<int> years;
    bool wins;
};

class ChallengeVerdict : public Life, public testing::WithParamInterface<Trips> {};

TEST_P(ChallengeVerdict, countsEveryTwoYears)
{
    life.setMode(GameManager::MODE_CHALLENGE);
    life.player().setGender(GetParam().gender);
    ChallengeData& challenge = life.challenges();
    challenge.setChallenge(ChallengeData::CHALLENGES_FRESH_GRAD);
    for (const int year : GetParam().years)
        challenge.travelled({year, 10, 1});

    goTo({2020, 0, 1});
    life.account().initSavings(150000);
    EXPECT_FALSE(challenge.checkEGC()) << "there was no loan to pay off";
    life.loans().collegeLoan().setLoan(1000, 1);
    life.loans().endOfMonth();
    EXPECT_EQ(challenge.checkEGC(), GetParam().wins);
    EXPECT_EQ(std::get<double>(challenge.getProgress()[2]), 1.0);
    life.setMode(GameManager::MODE_SIMULATOR);
}

INSTANTIATE_TEST_SUITE_P(, ChallengeVerdict,
    testing::Values(Trips{"ManWithThree", Player::GENDER_MALE, {2014, 2017, 2018}, true},
        Trips{"WomanWithThree", Player::GENDER_FEMALE, {2015, 2016, 2019}, true},
        Trips{"OneMissing", Player::GENDER_FEMALE, {2014, 2015, 2018}, false}),
    [](const auto& info) { return info.param.name; });

class ChallengeDataTest : public Life {};

TEST_F(ChallengeDataTest, keepsTripsInTheirYear)
{
    ChallengeData& challenge = life.challenges();
    challenge.travelled({2015, 3, 1});
    EXPECT_TRUE(challenge.save().at("travelledDates").empty()) << "only a challenge counts them";

    life.setMode(GameManager::MODE_CHALLENGE);
    for (const int year : {2015, 2017, 2020})
        challenge.travelled({year, 3, 1});
    const Tree saved = challenge.save();
    EXPECT_EQ(saved.at("travelledDates").size(), 2u); // 2020 is too late for a man
    challenge.reset();
    challenge.load(saved);
    EXPECT_EQ(challenge.save(), saved);
    life.setMode(GameManager::MODE_SIMULATOR);
}
