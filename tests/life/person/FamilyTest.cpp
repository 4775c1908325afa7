#include "life/clock/Chapter.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "tests/life/FirstDay.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

// Children and pets: what they bring into the calendar and the wallet.
class FamilyTest : public FirstDay {
protected:
    FamilyTest()
    {
        life.setChapter(Chapter::create(GameTimeline::CHAPTER_1));
        life.gameTimeline().clearEventSchedule();
    }

    std::vector<std::string> calendar() const
    {
        std::vector<std::string> lines;
        for (const GameEventSchedule& entry : life.gameTimeline().schedule())
            lines.push_back(entry.date().text() + " " + entry.gameEventId());
        return lines;
    }
    bool pays(const std::string& id) const { return life.lifestyle().getExpense(id) != nullptr; }

    // Traits in the order of birth: boy, junior college, university abroad, allowance.
    void giveBirth(std::initializer_list<double> traits)
    {
        Random::life().script(traits);
        life.kids().giveBirth();
    }
    static constexpr double YES = 0, NO = 0.99;
};

TEST_F(FamilyTest, aFirstPregnancyTakesNineMonths)
{
    goTo({2020, 2, 10});
    Random::life().script({0.49, 0});
    life.kids().attemptToConceive();
    life.kids().attemptToConceive(); // nothing more to try
    EXPECT_THAT(calendar(),
        ElementsAre("2020-04-09 kidResult", "2020-05-10 kidMaternityClothes", "2020-10-10 kidNurseryDecorating",
            "2020-12-14 kidBorn"));

    life.kids().reset();
    life.gameTimeline().clearEventSchedule();
    Random::life().script({0.5});
    life.kids().attemptToConceive();
    EXPECT_THAT(calendar(), ElementsAre("2020-04-09 kidResult"));
    EXPECT_FALSE(life.kids().isReadyToConceive());
}

TEST_F(FamilyTest, aChildhoodIsPlannedAtBirth)
{
    goTo({2030, 11, 31});
    giveBirth({YES, NO, NO, NO}); // a boy who will not go to junior college
    const Kid& kid = life.kids().getKidAt(0);
    EXPECT_EQ(kid.age(), 0);
    EXPECT_EQ(dateOf("kidBirthday"), "2031-12-31");
    EXPECT_EQ(dateOf("kidGoesPreschool"), "2034-01-02");
    EXPECT_EQ(dateOf("kidGoesPoly"), "2047-04-02");
    EXPECT_EQ(dateOf("kidGoesJc"), "never");
    EXPECT_THAT(dateOf("kidGoesArmy"),
        testing::AnyOf(testing::StartsWith("2050-06"), testing::StartsWith("2050-07"), testing::StartsWith("2050-08")));
    EXPECT_EQ(dateOf("kidCheckUni"), "2052-08-17");
    EXPECT_EQ(dateOf("kidGoesWork"), "2055-09-17");
    goTo({2031, 0, 1});
    EXPECT_EQ(kid.age(), 1);

    life.gameTimeline().clearEventSchedule();
    giveBirth({NO, YES, NO, NO}); // a girl, and the second child
    EXPECT_EQ(dateOf("kidGameConsole"), "never");
    EXPECT_EQ(dateOf("kidGoesArmy"), "never");
    EXPECT_EQ(dateOf("kidBabyBonus"), "2031-02-01");
}

TEST_F(FamilyTest, everySchoolHasItsFee)
{
    goTo({2030, 0, 1});
    giveBirth({YES, YES, YES, NO, NO}); // university in America
    Kid& kid = life.kids().getKidAt(0);
    for (const char* id : {"id_kid_care0", "id_kid_necessities0", "id_kid_enrichment0", "id_kid_transport0"})
        life.lifestyle().setExpense(id, 100);
    kid.updateState(Kid::STATE_PRIMARY, 1);
    EXPECT_FALSE(pays("id_kid_care0") || pays("id_kid_necessities0"));
    kid.updateState(Kid::STATE_SECONDARY, 6);
    EXPECT_FALSE(pays("id_kid_primary0") || pays("id_kid_enrichment0"));
    EXPECT_EQ(life.lifestyle().getExpense("id_kid_secondary0")->amount(), 6);
    EXPECT_TRUE(pays("id_kid_transport0"));
    kid.updateState(Kid::STATE_UNI, 0);
    EXPECT_TRUE(life.lifestyle().recurringExpenses().empty());

    EXPECT_TRUE(kid.isBagSpoiled());
    kid.buyBag(3);
    goTo({2032, 0, 1});
    EXPECT_FALSE(kid.isBagSpoiled());
    goTo({2033, 0, 1});
    EXPECT_TRUE(kid.isBagSpoiled());
}

TEST_F(FamilyTest, aDogMovesInAndAnotherTakesItsPlace)
{
    Pets& pets = life.pets();
    goTo({2025, 2, 10});
    pets.addPet(Pet::TYPE_DOG, "Rex", Player::GENDER_MALE, Pet::FOOD_DRY, {2024, 2, 10}, "Rocky");
    EXPECT_EQ(dateOf("petLicenseFee"), "2026-01-18");
    EXPECT_EQ(dateOf("petVaccination"), "2026-03-10");
    EXPECT_EQ(dateOf("petSick"), "never");
    EXPECT_GT(dateOf("petDeathCutScene"), "2034-03-10");
    EXPECT_LE(dateOf("petDeathCutScene"), "2037-03-10");
    EXPECT_EQ(pets.getDogMaleNamesLength(), 6);

    RecurringExpense& food = *life.lifestyle().getExpense("id_pet_food0");
    EXPECT_EQ(food.title(), "Pet Food (Dry) for Rex");
    pets.getPetAt(0).updateFoodExpense(Pet::FOOD_WET);
    EXPECT_EQ(food.title(), "Pet Food (Wet) for Rex");

    pets.addPet(Pet::TYPE_CAT, "Tom", Player::GENDER_MALE, Pet::FOOD_DRY, {2024, 2, 10}, "Leo");
    pets.getPetByIndex(0)->die();
    EXPECT_FALSE(pays("id_pet_food0"));
    EXPECT_EQ(dateOf("petLicenseFee"), "never");
    EXPECT_EQ(pets.getPetByIndex(0), nullptr);
    EXPECT_EQ(pets.getPetAt(0).index(), 1);

    // The thought shows the pet's place, the event that it opens the pet.
    int opened = -1;
    Listener listener;
    life.thoughts().clickedThoughtSignal.add(&listener, [&](const std::string&, bool, int data) { opened = data; });
    life.thoughts().setIsTurnsAllowed(true);
    life.thoughts().setTurnsLeft(1);
    const Thought thought = life.thoughts().getThoughts().at(3);
    EXPECT_EQ(thought.title(), "Play With Tom");
    life.thoughts().clickThought(thought.id(), thought.isDefault(), thought.data());
    EXPECT_EQ(opened, 1);
}

TEST_F(FamilyTest, aPetThatMissesThreeVaccinationsMayFallSick)
{
    goTo({2025, 2, 10});
    life.pets().addPet(Pet::TYPE_CAT, "Tom", Player::GENDER_MALE, Pet::FOOD_DRY, {2024, 2, 10}, "Leo");
    for (const int year : {2026, 2027}) {
        goTo({year, 2, 10});
        life.pets().getPetAt(0).addVaccinationEvent();
    }
    EXPECT_EQ(dateOf("petSick"), "never");
    goTo({2028, 2, 10});
    Random::life().script({0.39, 0});
    life.pets().getPetAt(0).addVaccinationEvent();
    EXPECT_EQ(dateOf("petSick"), "2028-05-09"); // after 60 days
}

TEST_F(FamilyTest, hobbiesThatStandTogetherAreDrawnFrom)
{
    life.thoughts().setDefaultThoughts({"hobbyThoought"});
    life.thoughts().setIsTurnsAllowed(true);
    life.thoughts().setTurnsLeft(1);
    const Thought hobby = life.thoughts().getThoughts().front();
    EXPECT_EQ(hobby.title(), "New Hobby");
    for (const auto& [id, title] : std::initializer_list<std::pair<const char*, const char*>>{{"id_food", "Food"},
             {"id_hobby0", "Chess"}, {"id_hobby1", "Judo"}, {"id_transport", "Bus"}, {"id_hobby2", "Go"}})
        life.lifestyle().setExpense(id, 10, title);
    for (int showing = 0; showing < 30; ++showing)
        EXPECT_THAT(hobby.title(), testing::AnyOf("Chess", "Judo"));
}
