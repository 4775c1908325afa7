#include "flows/tax/IncomeTaxFlow.h"

#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct IncomeTaxFlowTest : Screen {
    IncomeTaxFlowTest()
    {
        life.gameTimeline().startGame();
        goTo({2015, 6, 2});
    }

    void record(const char* line, int amount) { life.incomeTax().addRecord({{2014, 11, 30}, line, amount}); }
    void open()
    {
        std::make_shared<IncomeTaxFlow>()->show();
        robot.wait(0.1);
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
    int installment() const
    {
        const auto* expense = life.lifestyle().getExpense(RecurringExpense::ID_INCOME_TAX_INSTALLMENT);
        return expense ? expense->amount() : 0;
    }
};

TEST_F(IncomeTaxFlowTest, theSumIsExplainedAndPaidAtOnce)
{
    record(IncomeTax::EMPLOYMENT_INCOME_SALARY, 54000);
    record(IncomeTax::RELIEF_CPF_RELIEF, 6000); // and 1,000 for whoever works
    life.account().initSavings(3000);
    open();
    EXPECT_TRUE(robot.sees("$47,000"));
    gallery.show("tax-summary");
    robot.tap("Total Income");
    gallery.show("tax-income");
    robot.tap("Royalty");
    EXPECT_TRUE(robot.sees("Income received for the right to use copyrights"));
    gallery.show("tax-income-explained");
    robot.tap("btn_back").tap("Total Reliefs").tap("CPF Relief");
    EXPECT_TRUE(robot.sees("To encourage individuals to save"));
    gallery.show("tax-reliefs");
    robot.tap("btn_back").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$1,040"));
    gallery.show("tax-payment");
    robot.tap("Pay Now");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.account().cashSavings(), 3100 - 1040);
    EXPECT_EQ(installment(), 0);
}

TEST_F(IncomeTaxFlowTest, whoCannotPayAtOnceStillPaysOverAYear)
{
    record(IncomeTax::EMPLOYMENT_INCOME_SALARY, 51000);
    open();
    robot.tap("btn_ok").tap("Pay Now");
    EXPECT_TRUE(robot.sees("Not enough money!"));
    robot.tap("btn_ok").tap("$105 x 12 Months");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(installment(), 105);
    EXPECT_EQ(life.account().cashSavings(), 100);
}

TEST_F(IncomeTaxFlowTest, aSmallIncomeIsFree)
{
    open();
    robot.tap("btn_ok");
    EXPECT_FALSE(robot.sees("Pay Now"));
    gallery.show("tax-free");
    robot.tap("btn_back").tap("btn_ok").tap("btn_ok");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.account().cashSavings(), 100);
}

TEST_F(IncomeTaxFlowTest, aFortuneFits)
{
    for (const char* line : {IncomeTax::EMPLOYMENT_INCOME_SALARY, IncomeTax::EMPLOYMENT_INCOME_BONUS,
             IncomeTax::EMPLOYMENT_INCOME_OTHERS, IncomeTax::RELIEF_CPF_RELIEF, IncomeTax::DONATION_CHARITY})
        record(line, 1888888);
    life.player().setGender(Player::GENDER_FEMALE);
    life.player().setIsMarried(true);
    life.career().setIsWorking(true);
    life.career().hackSalary(40000);
    for (int i = 0; i < 4; ++i)
        life.kids().giveBirth();
    open();
    gallery.show("tax-fortune");
    robot.tap("Total Income");
    gallery.show("tax-fortune-income");
    robot.tap("btn_back").tap("Total Reliefs");
    gallery.show("tax-fortune-reliefs");
    robot.tap("btn_back").tap("btn_ok");
    gallery.show("tax-fortune-payment");
}
