#include "life/person/Career.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "tests/life/questions/Asked.h"

struct FamilyPages : Asked {};

TEST_F(FamilyPages, theSecondOfferForTheFatherIsDearer)
{
    ask("DadInsuranceDialog", 0).no();
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(monthly("id_dad_insurance"), -1);
    const std::pair<int, int> offers[] = {{0, 75}, {1, 83}};
    for (const auto& [occurrence, premium] : offers) {
        ask("DadInsuranceDialog", occurrence).yes();
        EXPECT_EQ(monthly("id_dad_insurance"), premium);
        EXPECT_EQ(moved, 99);
    }
}

TEST_F(FamilyPages, aKidneyTakesHealthAndMoney)
{
    struct Case {
        int health, money;
        bool isInsured;
        const char* warning;
        int left;
    };
    const Case cases[] = {
        {74, 80000, true, "You are not healthy enough!", 80000},
        {74, 0, false, "You are not healthy enough!", 0},
        {75, 79999, false, "Not enough money!", 79999},
        {75, 80000, false, "", 0},
        {75, 0, true, "", 0},
    };
    goTo({2041, 0, 31});
    for (const Case& gift : cases) {
        SCOPED_TRACE(gift.warning);
        life.gameTimeline().clearEventSchedule();
        life.lifestyle().setExpense("id_dad_dialysis", 500);
        life.lifestyle().removeExpense("id_dad_insurance");
        if (gift.isInsured)
            life.lifestyle().setExpense("id_dad_insurance", 75);
        set(Attributes::HEALTH, gift.health);
        setMoney(gift.money);
        life.specialEvents().setIsKidneyTransplantDone(false);

        const bool isGiven = !*gift.warning;
        ask("KidneyGiveConfirmDialog").yes();
        EXPECT_EQ(warning, gift.warning);
        EXPECT_EQ(money(), gift.left);
        EXPECT_EQ(moved, isGiven ? 1 : 0);
        EXPECT_EQ(life.specialEvents().isKidneyTransplantDone(), isGiven);
        EXPECT_EQ(monthly("id_dad_dialysis"), isGiven ? -1 : 500);
        if (isGiven) {
            ASSERT_EQ(nextEvent(), "kidneyTransplant");
            EXPECT_EQ(life.gameTimeline().schedule().front().date(), Date(2041, 2, 3));
        }
    }
    page->no();
    EXPECT_EQ(moved, -3);
}

TEST_F(FamilyPages, theAllowanceIsMeasuredByThePay)
{
    struct Case {
        int amount;
        const char* band;
        int moved;
    };
    life.player().setAge(25);
    life.career().setJob(1, 1, 3750); // $3,000 after CPF
    EXPECT_EQ(ask("SetParentsAllowanceDialog", 0).chosen(), 300);
    for (const auto& [amount, band, pages] : {Case{0, "Are you kidding me?!", 3}, Case{300, "Token Sum", 1},
             Case{1200, "Filial Piety", 1}, Case{2400, "Full Parental Support", 1}}) {
        Question& allowance = ask("SetParentsAllowanceDialog", 0);
        allowance.choose(amount);
        EXPECT_EQ(allowance.band(), band);
        allowance.ok();
        EXPECT_EQ(monthly("id_parents_allowance"), amount);
        EXPECT_EQ(moved, pages);
    }
    EXPECT_EQ(page->budget().highest, 2400);

    // Nothing can be given from no pay at all.
    life.career().hackSalary(0);
    EXPECT_EQ(ask("SetParentsAllowanceDialog", 0).chosen(), 0);
}

TEST_F(FamilyPages, aPetEatsWhatItIsGiven)
{
    life.pets().addPet(Pet::TYPE_DOG, "Kaya", 0, Pet::FOOD_DRY, {2012, 0, 1}, "");
    const int dog = life.pets().getPetAt(0).index();
    const std::string id = "id_pet_food" + std::to_string(dog);
    EXPECT_EQ(ask("PetFoodDialog", dog).choices()[0].label, "Dry Food ($40/mth)");
    EXPECT_EQ(page->choices()[1].label, "Wet Food ($250/mth)");
    page->onChoice(2);
    EXPECT_EQ(monthly(id), 250);
    page->onChoice(1);
    EXPECT_EQ(monthly(id), 40);
}

TEST_F(FamilyPages, aLifeCardIsUnlockedBySeeingIt)
{
    const auto unlocked = [this] {
        const SpecialEvents& events = life.specialEvents();
        return events.isRetirementLifeCardUnlocked() + 2 * events.isFindAJobLifeCardUnlocked()
            + 4 * events.isAdoptAPetLifeCardUnlocked();
    };
    for (const int card : {0, 1, 2}) {
        ask("LifeCardUnlockedDialog", card);
        EXPECT_EQ(unlocked(), (2 << card) - 1);
    }
}
