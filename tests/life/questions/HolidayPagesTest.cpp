#include "base/Text.h"
#include "life/money/insurance/TravelInsurance.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/story/NpcId.h"
#include "life/story/Vacation.h"
#include "life/words/Texts.h"
#include "tests/life/questions/Asked.h"

// The beach is kept, not played: what happens there is asked by the test.
struct HolidayPages : Asked {
    HolidayPages()
    {
        Outside::instance().playScene = [this](const Outside::Scene& played) { scene = played; };
        set(Attributes::STRESS, 50);
        life.thoughts().setTurnsLeft(5);
    }
    ~HolidayPages() { Outside::instance().playScene = playScene; }

    const std::function<void(const Outside::Scene&)> playScene = Outside::instance().playScene;
    Outside::Scene scene;
};

TEST_F(HolidayPages, theFartherTheTripTheBetterTheRest)
{
    struct Case {
        const char* page;
        int amount, tier, relief;
    };
    const Case cases[] = {
        {"SetGradTripAmountDialog", 400, 0, 0},
        {"SetGradTripAmountDialog", 1000, 0, 2},
        {"SetGradTripAmountDialog", 1050, 1, 2},
        {"SetGradTripAmountDialog", 5000, 2, 10},
        {"HolidayAmountDialog", 1500, 0, 3},
        {"HolidayAmountDialog", 3000, 1, 6},
        {"HolidayAmountDialog", 3050, 2, 6},
        {"FamilyHolidayAmountDialog", 3000, 0, 3},
        {"FamilyHolidayAmountDialog", 10000, 2, 10},
    };
    for (const Case& trip : cases) {
        SCOPED_TRACE(trip.page + (" " + std::to_string(trip.amount)));
        Question& page = ask(trip.page);
        page.choose(trip.amount);
        EXPECT_EQ(*notes->get<int>(2), trip.tier);
        EXPECT_EQ(page.effect(), "Reduce stress by " + std::to_string(trip.relief));
        EXPECT_EQ(ask(trip.page).chosen(), trip.amount); // coming back to it
    }
}

TEST_F(HolidayPages, theGraduationTripIsCarefree)
{
    Question& trip = ask("SetGradTripAmountDialog");
    EXPECT_EQ(trip.chosen(), 1200);
    trip.ok();
    EXPECT_EQ(money(), 100000 - 1200);
    ASSERT_TRUE(scene.vacation);
    EXPECT_EQ(scene.vacation->companion, NpcId::ID_FRIEND_MICHELLE);
    EXPECT_EQ(scene.vacation->destination, trip.band());
    EXPECT_FALSE(scene.vacation->fallSick());
    EXPECT_EQ(life.player().travelCount(), 0);
    EXPECT_EQ(moved, 0);
    scene.whenBlack();
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(points(Attributes::STRESS), 48);
    EXPECT_EQ(life.thoughts().turnsLeft(), 5);
}

TEST_F(HolidayPages, everyOtherTripCanBeInsured)
{
    struct Case {
        const char* page;
        int type, amount, premium, relief, turnsLeft, moved, companion;
        bool isWithKids;
    };
    const Case cases[] = {
        {"HolidayAmountDialog", NpcId::ID_FRIEND_ZAINAL, 1000, 30, 2, 4, 1, NpcId::ID_FRIEND_ZAINAL, true},
        {"FamilyHolidayAmountDialog", -1, 7000, 50, 7, 4, 1, NpcId::ID_PARTNER, true},
        {"SpouseHolidayDialog", -1, 4000, 40, 2, 5, 99, NpcId::ID_PARTNER, false},
    };
    for (const Case& trip : cases) {
        for (const bool isInsured : {true, false}) {
            SCOPED_TRACE(trip.page);
            setMoney(100000);
            set(Attributes::STRESS, 50);
            life.thoughts().setTurnsLeft(5);
            notes->clear();
            ask(trip.page, trip.type).choose(trip.amount);
            const std::string chosen = page->band();
            page->ok();
            EXPECT_EQ(page->text(), "Do you want to buy\nTravel Insurance for $" + std::to_string(trip.premium) + "?");
            isInsured ? page->yes() : page->no();
            EXPECT_EQ(money(), 100000 - trip.amount - (isInsured ? trip.premium : 0));
            EXPECT_EQ(scene.vacation->isInsured, isInsured);
            EXPECT_EQ(scene.vacation->companion, trip.companion);
            EXPECT_EQ(scene.vacation->isWithKids, trip.isWithKids);
            EXPECT_EQ(scene.vacation->destination, chosen.empty() ? Texts::getCurrentSpouseCountry() : chosen);
            scene.whenBlack();
            EXPECT_EQ(points(Attributes::STRESS), 50 - trip.relief);
            EXPECT_EQ(life.thoughts().turnsLeft(), trip.turnsLeft);
            EXPECT_EQ(moved, trip.moved);
        }
    }
}

TEST_F(HolidayPages, whoCannotPayStaysAtHome)
{
    goTo({2020, 5, 15});
    setMoney(100);
    ask("HolidayAmountDialog").ok();
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_EQ(page->name(), "HolidayAmountDialog");
    EXPECT_EQ(money(), 100);
}

TEST_F(HolidayPages, oneOfTheFirstTripsEndsInAHospital)
{
    Vacation trip;
    trip.tier = 1;
    int illnesses = 0;
    for (int i = 0; i < 3; ++i) {
        Random::life().script({0.2}); // luck, but for the curse
        const bool isSick = trip.fallSick() != nullptr;
        Random::seedAll(1);
        EXPECT_EQ(isSick, i == life.player().travelCurse());
        illnesses += isSick;
    }
    EXPECT_EQ(illnesses, 1);
    Random::life().script({0.199});
    EXPECT_TRUE(trip.fallSick());
    EXPECT_GE(TravelInsurance::treatmentCost(), 1000);
    EXPECT_LE(TravelInsurance::treatmentCost(), 2999);
}

TEST_F(HolidayPages, aHospitalAbroadIsPaidInAnyCase)
{
    goTo({2020, 5, 15});
    setMoney(100);
    TravelInsurance::setTreatmentCost(1500);
    EXPECT_TRUE(contains(ask("TravelFallSickDialog", 0).text(), "$1,500"));
    page->onChoice(1);
    EXPECT_EQ(moved, 0);
    page->onChoice(2);
    EXPECT_EQ(moved, 99);
    EXPECT_EQ(money(), 100 - 1500);

    setMoney(100);
    ask("TravelFallSickDialog", 1).onChoice(1);
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(money(), 100);
}
