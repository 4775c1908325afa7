#include "flows/insurance/AccidentInsuranceFlow.h"
#include "flows/insurance/IntegratedShieldFlow.h"
#include "flows/insurance/PolicyFlow.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct InsuranceFlowsTest : Screen {
    InsuranceFlowsTest()
    {
        life.gameTimeline().startGame();
        gallery.newStreet();
    }

    template <class SomeFlow, class... What>
    void open(const What&... what)
    {
        const auto flow = std::make_shared<SomeFlow>(what...);
        flow->miscSignal().add(flow.get(), [this](const std::string& outcome) { told += outcome + " "; });
        flow->show();
        robot.wait(0.1);
        robot.tap("btn_ok"); // the disclaimer
    }
    // The sliders of a plan, from 0 to 1.
    void chooseSum(double part) { slide(part, 0); }
    void chooseTerm(double part) { slide(part, 50); }
    void slide(double part, double down)
    {
        constexpr double LEFT = 134, WIDTH = 212, Y = 145;
        robot.drag({LEFT + WIDTH / 2, Y + down}, {LEFT + WIDTH * part + (part == 1 ? 5 : 0), Y + down});
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
    int monthly(const std::string& id) const
    {
        const auto* expense = life.lifestyle().getExpense(id);
        return expense ? expense->amount() : 0;
    }

    Insurance& insurance = life.insurance();
    std::string told;
};

TEST_F(InsuranceFlowsTest, aTermPlanForTheFamily)
{
    life.player().setAge(32);
    std::make_shared<PolicyFlow>(Policy::lifeInsurance())->show();
    robot.wait(0.1);
    gallery.show("insurance-disclaimer");
    robot.tap("btn_ok");
    gallery.show("life-insurance");
    robot.tap("btn_ok");
    gallery.show("life-insurance-kinds");
    robot.tap("Term Life").tap("btn_ok").tap("btn_ok");
    chooseSum(0.17);
    EXPECT_TRUE(robot.sees("$250,000"));
    EXPECT_TRUE(robot.sees("$287 a year"));
    gallery.show("life-insurance-plan");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("$287"));
    gallery.show("life-insurance-premium");
    robot.tap("btn_back").tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    ASSERT_EQ(insurance.lifeInsuranceTermPlans().size(), 1u);
    EXPECT_EQ(insurance.lifeInsuranceTermPlans().front()->coverage(), 250000);
    EXPECT_EQ(monthly("id_life_insurance_term1"), 24);
}

TEST_F(InsuranceFlowsTest, wholeLifeUntil65IsSoldUntil39AndEachKindKeepsItsPlan)
{
    life.player().setAge(40);
    open<PolicyFlow>(Policy::lifeInsurance());
    robot.tap("btn_ok").tap("Whole Life").tap("btn_ok").tap("btn_ok");
    for (const char* aside : {"Pay for Life", "Limited Pay"}) {
        robot.tap(aside);
        gallery.show("life-insurance-" + std::string{aside}.substr(0, 3));
        robot.tap("btn_back");
    }
    gallery.show("life-insurance-paying");
    robot.tap("btn_ok").tap("btn_ok");
    chooseTerm(1);
    EXPECT_TRUE(robot.sees("Until 65"));
    robot.tap("btn_ok");
    gallery.show("life-insurance-too-old");
    robot.tap("btn_ok");
    chooseTerm(0);
    chooseSum(1);
    gallery.show("life-insurance-dear");
    for (int page = 0; page < 5; ++page)
        robot.tap("btn_back");
    robot.tap("Term Life").tap("btn_ok").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$100,000"));
    robot.tap("btn_close");
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(insurance.lifeInsuranceWholePlans().empty());
}

TEST_F(InsuranceFlowsTest, aNewPlanAgainstIllnessEndsTheOldOneWhenItIsBought)
{
    life.player().setAge(56); // too old for an early-stage plan
    insurance.buyCriticalIllness(CriticalIllness::TYPE_LATE, 500000, CriticalIllness::TERM_20_YEARS);
    open<PolicyFlow>(Policy::criticalIllness());
    for (int page = 1; page <= 8; ++page) {
        gallery.show("critical-illness-" + std::to_string(page));
        robot.tap("btn_ok");
    }
    gallery.show("critical-illness-kinds");
    robot.tap("Early Stage");
    gallery.show("critical-illness-terms");
    robot.tap("Level Term");
    gallery.show("critical-illness-level");
    robot.tap("btn_back").tap("btn_ok");
    EXPECT_TRUE(robot.sees("15 years"));
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("Your age is past the entry age of this category."));
    robot.tap("btn_ok").tap("btn_back").tap("btn_back").tap("Late Stage").tap("btn_ok");
    chooseTerm(1);
    EXPECT_TRUE(robot.sees("Until 99"));
    gallery.show("critical-illness-plan");
    robot.tap("btn_ok");
    EXPECT_EQ(insurance.criticalIllness()->coverage(), 500000);
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(insurance.criticalIllness()->coverage(), 100000);
    EXPECT_EQ(insurance.criticalIllness()->termType(), CriticalIllness::TERM_UNTIL_99);
    EXPECT_EQ(monthly("id_late_critical_illness"), (insurance.criticalIllness()->premiumCost() + 11) / 12);
}

TEST_F(InsuranceFlowsTest, amongTheMoneyToolsSomebodyOf30AsksAndBuysNothing)
{
    life.player().setAge(70);
    open<PolicyFlow>(Policy::criticalIllness(), true);
    for (int page = 0; page < 8; ++page)
        robot.tap("btn_ok");
    robot.tap("Late Stage").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$244 a year"));
    gallery.show("critical-illness-tool");
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(told, "true false ");
    EXPECT_FALSE(insurance.criticalIllness());
}

TEST_F(InsuranceFlowsTest, whoPaysForTheHospital)
{
    life.player().setAge(41);
    insurance.buyIntegratedShield(IntegratedShield::TYPE_PRIVATE);
    open<IntegratedShieldFlow>();
    gallery.show("shield");
    robot.tap("btn_ok").wait(1);
    gallery.show("shield-bill");
    for (const char* piece : {"Annual Limit", "Co-insurance", "Deductible"}) {
        robot.tap(piece);
        gallery.show("shield-bill-" + std::string{piece, 1});
    }
    for (const char* page : {"shield-wards", "shield-private"}) {
        robot.tap("btn_ok");
        gallery.show(page);
    }
    robot.tap("btn_ok").wait(1);
    gallery.show("shield-plans");
    for (const char* piece : {"Company", "Your Own", "MediShield"}) {
        robot.tap(piece);
        gallery.show("shield-plans-" + std::string{piece, 1});
    }
    robot.tap("btn_ok");
    gallery.show("shield-wish");
    robot.tap("btn_no");
    EXPECT_TRUE(robot.sees("It is too small for better wards."));
    robot.tap("btn_ok").tap("btn_yes");
    gallery.show("shield-choice");
    robot.tap("Class A Ward\n$432 a year").tap("btn_ok");
    gallery.show("shield-premium");
    robot.tap("btn_back").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$432"));
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(insurance.integratedShield()->type(), IntegratedShield::TYPE_CLASS_A);
    EXPECT_EQ(insurance.integratedShield()->premiumCost(), 432);
}

TEST_F(InsuranceFlowsTest, accidentsAreInsuredWithAYes)
{
    open<AccidentInsuranceFlow>();
    gallery.show("accident");
    for (const char* aside : {"MINOR ACCIDENTS", "MAJOR ACCIDENTS"}) {
        robot.tap(aside);
        gallery.show("accident-" + std::string{aside}.substr(0, 5));
        robot.tap("btn_back");
    }
    robot.tap("btn_ok");
    gallery.show("accident-offer");
    robot.tap("btn_no").tap("btn_back");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(monthly("id_accident_insurance"), 0);

    open<AccidentInsuranceFlow>();
    robot.tap("btn_ok").tap("btn_yes");
    gallery.show("accident-signed");
    EXPECT_EQ(monthly("id_accident_insurance"), 19);
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
}

TEST_F(InsuranceFlowsTest, aCalculatorInsuresNobody)
{
    open<AccidentInsuranceFlow>(true);
    robot.tap("btn_ok").tap("btn_yes").tap("btn_ok");
    EXPECT_EQ(monthly("id_accident_insurance"), 0);
    open<IntegratedShieldFlow>(true);
    for (int page = 0; page < 5; ++page)
        robot.tap("btn_ok");
    robot.tap("btn_yes");
    EXPECT_TRUE(robot.sees("Class B1 Ward\n$123 a year"));
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(insurance.integratedShield());
    EXPECT_EQ(told, "true false true false ");
}
