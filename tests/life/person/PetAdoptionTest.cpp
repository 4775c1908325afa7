#include "life/person/PetAdoption.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/LifeCards.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "tests/life/Life.h"

namespace {

struct PetAdoptionTest : Life {
    Pets& pets = life.pets();

    PetAdoptionTest() { goTo({2015, 7, 10}); }
};

TEST_F(PetAdoptionTest, theNewPetMovesInUnderItsNewName)
{
    life.account().initSavings(180);
    life.attributes().addPoint(Attributes::STRESS, 50);
    const int cash = life.account().cashSavings();
    const int social = life.attributes().getAttribute(Attributes::SOCIAL);
    const int stress = life.attributes().getAttribute(Attributes::STRESS);

    PetAdoption adoption;
    adoption.choose(Pet::TYPE_DOG, 1);
    const std::string shelterName = adoption.name();
    EXPECT_EQ(shelterName, adoption.candidates(Pet::TYPE_DOG)[1].name);
    adoption.setName(" Kopi ");
    adoption.setName("  ");
    adoption.setFoodType(Pet::FOOD_WET);
    ASSERT_EQ(adoption.adopt(), "");

    EXPECT_EQ(life.account().cashSavings(), cash - 180);
    EXPECT_EQ(life.attributes().getAttribute(Attributes::SOCIAL), social + 3);
    EXPECT_EQ(life.attributes().getAttribute(Attributes::STRESS), stress - 3);
    EXPECT_EQ(life.lifecards().getCardsOfEpisode().size(), 1u);
    const Pet& pet = pets.getPetAt(0);
    EXPECT_EQ(pet.name(), "Kopi");
    EXPECT_EQ(pet.save().at("dateBorn"), Date(2014, 7, 10).milliseconds()) << "the second of the row is a year old";
    EXPECT_NE(life.lifestyle().getExpense(RecurringExpense::ID_PET_FOOD + std::string{"0"}), nullptr);
    const auto names = pets.getDogNames();
    EXPECT_EQ(names.size(), 13u);
    EXPECT_EQ(std::count(names.begin(), names.end(), shelterName), 0);
}

TEST_F(PetAdoptionTest, foodGetsDearerAndTheShelterDoesNot)
{
    goTo({2014, 7, 10});
    EXPECT_EQ(Pet::getFoodCost(Pet::TYPE_DOG, false), 42);
    EXPECT_EQ(Pet::getFoodCost(Pet::TYPE_DOG, true), 260);
    EXPECT_EQ(Pet::getFoodCost(Pet::TYPE_DOG, true, true), 250);
    EXPECT_EQ(Pet::getAdoptionCost(Pet::TYPE_CAT), 100);
}

TEST_F(PetAdoptionTest, withoutMoneyThePetStays)
{
    ASSERT_EQ(life.account().cashSavings(), 100);
    PetAdoption adoption;
    adoption.choose(Pet::TYPE_DOG, 0);
    EXPECT_EQ(adoption.adopt(), "Not enough money!");
    EXPECT_EQ(pets.numPetsOwn(), 0);
    EXPECT_EQ(pets.getDogNames().size(), 14u);
    EXPECT_EQ(life.account().cashSavings(), 100);
}

TEST_F(PetAdoptionTest, threeDifferentPetsWaitWhileThereAreAny)
{
    Tree saved = pets.save();
    saved["dogMaleNames"] = {"Rocky", "Milo"};
    saved["dogFemaleNames"] = {"Lucy"};
    saved["catMaleNames"] = {"Leo"};
    saved["catFemaleNames"] = Tree::array();
    pets.load(saved);
    for (int visit = 0; visit < 10; ++visit) {
        const PetAdoption adoption;
        std::map<std::string, int> genders;
        for (const auto& candidate : adoption.candidates(Pet::TYPE_DOG))
            genders[candidate.name] = candidate.gender;
        const std::map<std::string, int> all{
            {"Rocky", Player::GENDER_MALE}, {"Milo", Player::GENDER_MALE}, {"Lucy", Player::GENDER_FEMALE}};
        EXPECT_EQ(genders, all);
        EXPECT_EQ(adoption.candidates(Pet::TYPE_CAT).size(), 1u);
    }
}

}
