#include "life/money/insurance/Insurance.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/money/insurance/LifeInsuranceSurrenderValue.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "tests/life/FirstDay.h"

namespace {

using Policy = LifeInsurance;
using Illness = CriticalIllness;

struct InsuranceTest : FirstDay {
    Insurance& insurance = life.insurance();
    Account& account = life.account();

    InsuranceTest()
    {
        life.player().setGender(Player::GENDER_MALE);
        life.player().setAge(30);
        account.initSavings(1000000);
    }

    void endMonths(int months)
    {
        for (int month = 0; month < months; ++month)
            insurance.endOfMonth();
    }

    int spent() const { return 1000100 - account.cashSavings(); }
};

TEST_F(InsuranceTest, premiumsRiseEvenlyBetweenTheAgesOfTheTables)
{
    struct Case {
        int type, coverage, term, age, premium;
    };
    const std::vector<Case> lives{
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_20_YEARS, 24, 2217},
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_20_YEARS, 30, 2587},
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65, 36, 2680},
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65, 37, 2805},
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65, 39, 3056},
        {Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65, 40, 0},
        {Policy::TYPE_TERM, 250000, Policy::TERM_10_YEARS, 24, 252},
        {Policy::TYPE_TERM, 250000, Policy::TERM_10_YEARS, 32, 287},
        {Policy::TYPE_TERM, 250000, Policy::TERM_10_YEARS, 61, 0},
        {Policy::TYPE_TERM, 250000, Policy::TERM_10_YEARS, 19, 0},
    };
    for (const Case& given : lives)
        EXPECT_EQ(Policy::getPremiumCost(given.type, given.coverage, given.term, given.age), given.premium)
            << given.age;

    const std::vector<Case> illnesses{
        {Illness::TYPE_EARLY, 250000, Illness::TERM_15_YEARS, 30, 2002},
        {Illness::TYPE_EARLY, 250000, Illness::TERM_15_YEARS, 55, 13680},
        {Illness::TYPE_EARLY, 250000, Illness::TERM_15_YEARS, 56, 0},
        {Illness::TYPE_LATE, 100000, Illness::TERM_10_YEARS, 30, 244},
    };
    for (const Case& given : illnesses)
        EXPECT_EQ(Illness::getPremiumCost(given.type, given.coverage, given.term, given.age), given.premium);

    life.player().setGender(Player::GENDER_FEMALE);
    EXPECT_EQ(Illness::getPremiumCost(Illness::TYPE_LATE, 1000000, Illness::TERM_UNTIL_99, 30), 7210);
}

TEST_F(InsuranceTest, termPoliciesEndWithTheirLastPremium)
{
    ASSERT_TRUE(insurance.buyLifeInsurance(Policy::TYPE_TERM, 100000, Policy::TERM_10_YEARS));
    ASSERT_TRUE(insurance.buyLifeInsurance(Policy::TYPE_TERM, 100000, Policy::TERM_20_YEARS));
    EXPECT_EQ(life.lifestyle().getExpense("id_life_insurance_term1")->amount(), 13);
    endMonths(120);
    EXPECT_EQ(spent(), 10 * (154 + 172));
    EXPECT_EQ(insurance.getLifeInsurance(Policy::TYPE_TERM, 1), nullptr);
    EXPECT_EQ(life.lifestyle().getExpense("id_life_insurance_term1"), nullptr);
    ASSERT_NE(insurance.getLifeInsurance(Policy::TYPE_TERM, 2), nullptr);
    EXPECT_EQ(insurance.getLifeInsurance(Policy::TYPE_TERM, 2)->monthsPassed(), 120);
}

TEST_F(InsuranceTest, wholeLifePoliciesStayOncePaid)
{
    life.player().setAge(39);
    insurance.buyLifeInsurance(Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65);
    endMonths(40 * 12);
    EXPECT_EQ(spent(), 26 * 3056);
    const int value = insurance.getTotalSurrenderValue();
    EXPECT_GT(value, 0);
    EXPECT_TRUE(insurance.terminateLifeInsurance(Policy::TYPE_WHOLE, 1));
    EXPECT_EQ(account.cash(), value + std::max(0, 100 - 26 * 3056));
    EXPECT_FALSE(insurance.terminateLifeInsurance(Policy::TYPE_WHOLE, 1));
}

TEST_F(InsuranceTest, illnessCoverIsPricedAnewWhenItsTermIsOver)
{
    insurance.buyCriticalIllness(Illness::TYPE_LATE, 100000, Illness::TERM_10_YEARS);
    life.player().setAge(40);
    endMonths(120);
    EXPECT_EQ(spent(), 10 * 244);
    const int premium = insurance.criticalIllness()->premiumCost();
    EXPECT_GT(premium, 244);
    EXPECT_EQ(life.lifestyle().getAllExpenses(), (premium + 11) / 12);
    EXPECT_EQ(life.gameTimeline().schedule().front().gameEventId(), "criticalIllnessUpdateNotice");

    life.lifestyle().setExpense(RecurringExpense::ID_LATE_CRITICAL_ILLNESS, 21); // as older saves have it
    endMonths(12);
    EXPECT_EQ(life.lifestyle().getAllExpenses(), (premium + 11) / 12);

    // What is paid now is still paid after loading; the first saves didn't tell.
    Tree saved = insurance.save();
    insurance.reset();
    insurance.load(saved);
    EXPECT_EQ(insurance.criticalIllness()->premiumCost(), premium);
    saved["criticalIllness"].erase("premiumCost");
    insurance.load(saved);
    EXPECT_EQ(insurance.criticalIllness()->premiumCost(), 244);
}

TEST_F(InsuranceTest, nothingIsSoldPastTheEntryAge)
{
    insurance.buyCriticalIllness(Illness::TYPE_EARLY, 100000, Illness::TERM_15_YEARS);
    life.player().setAge(56);
    EXPECT_FALSE(insurance.buyCriticalIllness(Illness::TYPE_EARLY, 250000, Illness::TERM_15_YEARS));
    EXPECT_EQ(insurance.criticalIllness()->coverage(), 100000);
    EXPECT_FALSE(insurance.buyLifeInsurance(Policy::TYPE_WHOLE, 100000, Policy::TERM_UNTIL_65));
    EXPECT_TRUE(insurance.buyCriticalIllness(Illness::TYPE_LATE, 250000, Illness::TERM_UNTIL_99));
    EXPECT_EQ(life.lifestyle().getExpense(RecurringExpense::ID_EARLY_CRITICAL_ILLNESS), nullptr);
}

TEST_F(InsuranceTest, theShieldIsPaidFromMediSave)
{
    insurance.buyIntegratedShield(IntegratedShield::TYPE_PRIVATE);
    life.player().setAge(31);
    Tree saved = account.save();
    saved["cpfMA"] = 100;
    account.load(saved);
    endMonths(12);
    EXPECT_EQ(account.cpfMA(), 0);
    EXPECT_EQ(spent(), 144);
    EXPECT_EQ(insurance.integratedShield()->premiumCost(), 341);
    EXPECT_EQ(IntegratedShield::getPremiumCost(IntegratedShield::TYPE_CLASS_B, 120), 4585);
    EXPECT_EQ(IntegratedShield::getPremiumCost(IntegratedShield::TYPE_PRIVATE, 30), 244);
    EXPECT_EQ(IntegratedShield::getPremiumCost(IntegratedShield::TYPE_CLASS_A, 30), 137);
    EXPECT_EQ(IntegratedShield::getPremiumCost(IntegratedShield::TYPE_CLASS_B, 30), 123);
}

TEST_F(InsuranceTest, everyStageOfIllnessHasTermsOfItsOwn)
{
    const std::vector<int> early{Illness::TERM_15_YEARS, Illness::TERM_20_YEARS, Illness::TERM_UNTIL_75};
    const std::vector<int> late{Illness::TERM_10_YEARS, Illness::TERM_20_YEARS, Illness::TERM_UNTIL_99};
    EXPECT_EQ(Illness::getTerms(Illness::TYPE_EARLY), early);
    EXPECT_EQ(Illness::getTerms(Illness::TYPE_LATE), late);
}

TEST_F(InsuranceTest, accidentCoverIsAMonthlyExpense)
{
    AccidentInsurance::buy();
    AccidentInsurance::buy();
    EXPECT_EQ(life.lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE)->amount(), 19);
    life.lifestyle().removeExpense(RecurringExpense::ID_ACCIDENT_INSURANCE);
    EXPECT_EQ(life.lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE), nullptr);
}

TEST_F(InsuranceTest, everyInjuryHasItsPrice)
{
    Random::life().script({0.999, 0, 0.9999});
    const int injury = AccidentInsurance::getRandomInjuryType();
    EXPECT_EQ(AccidentInsurance::getTitle(injury), "Fractured Arm");
    EXPECT_EQ(AccidentInsurance::getTreatmentCost(injury), 1000);
    EXPECT_EQ(AccidentInsurance::getTreatmentCost(injury), 3000);
}

TEST(LifeInsuranceSurrenderValue, growsSlowlyAndNeverBeyondTheCover)
{
    struct Case {
        int years, ageNow, value;
    };
    const std::vector<Case> cases{{2, 32, 0}, {3, 33, 2082}, {4, 34, 4291}, {5, 35, 6625}, {6, 36, 8545}};
    const auto value = [](int years, int ageNow) {
        return LifeInsuranceSurrenderValue::getValue(100000, Policy::TERM_20_YEARS, 2587, 30, years, ageNow);
    };
    for (const Case& given : cases)
        EXPECT_EQ(value(given.years, given.ageNow), given.value) << given.years;
    EXPECT_LT(value(5, 34), 6625);

    // Without a premium only the guaranteed sum is left.
    const auto guaranteed = [](int years, int ageNow) {
        return LifeInsuranceSurrenderValue::getValue(100000, Policy::TERM_20_YEARS, 0, 30, years, ageNow);
    };
    EXPECT_EQ(guaranteed(11, 41), 2 * 2580 + 6 * 1935 + 2 * 1935);
    EXPECT_EQ(guaranteed(15, 50) - guaranteed(14, 50), 4100);
    EXPECT_EQ(guaranteed(68, 98), 100000);
    EXPECT_EQ(guaranteed(69, 99), 100000);
    EXPECT_EQ(LifeInsuranceSurrenderValue::getValue(100000, Policy::TERM_10_YEARS, 0, 30, 65, 95), 0);
}

}
