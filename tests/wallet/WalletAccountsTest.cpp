#include "base/Utils.h"
#include "flows/Flows.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Investment.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/story/CommonEvents.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"
#include "wallet/Wallet.h"

// What can be done about the accounts, half a year into a life.
struct WalletAccountsTest : Screen {
    WalletAccountsTest()
    {
        registerFlows();
        life.player().setAge(30);
        life.gameTimeline().startGame();
        goTo({2014, 11, 5});
        life.account().initSavings(5000);
        life.career().setJob(3, 1, 7200);
        gallery.newStreet();
    }

    void open(const std::string& account)
    {
        wallet->show();
        robot.wait(0.1).tap(account).wait(0.1);
    }
    std::string nextEvent() const { return life.gameTimeline().schedule().front().gameEventId(); }

    const std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

TEST_F(WalletAccountsTest, moneyIsMovedAndTheLineStaysOpen)
{
    open("Cash");
    robot.tap("Withdraw").wait(0.1).tap(420, 220).tap("btn_ok").wait(0.1);
    EXPECT_GT(life.account().cash(), 4000);
    EXPECT_TRUE(robot.sees(dollars(life.account().cash())));
    EXPECT_TRUE(robot.sees("Withdraw"));

    robot.tap("Savings").tap("Edit").wait(0.1);
    EXPECT_TRUE(robot.sees("SetRegularSavingsAmountDialog"));
    gallery.show("wallet-accounts-regular-savings");
    robot.tap("btn_ok").wait(0.1);
    EXPECT_TRUE(robot.sees("Regular savings: $300 a month"));
    gallery.show("wallet-accounts-savings");

    goTo({2014, 5, 30});
    open("Savings");
    EXPECT_TRUE(robot.sees("Deposit"));
    EXPECT_FALSE(robot.sees("Edit")) << "before the first pay";
}

TEST_F(WalletAccountsTest, everyInsuranceIsCancelledOnlyWhenThePlayerIsSure)
{
    Insurance& insurance = life.insurance();
    insurance.unlockAccident();
    AccidentInsurance::buy();
    insurance.buyIntegratedShield(0);
    ASSERT_TRUE(insurance.buyCriticalIllness(CriticalIllness::TYPE_LATE, 100000, CriticalIllness::TERM_10_YEARS));
    ASSERT_TRUE(insurance.buyLifeInsurance(LifeInsurance::TYPE_WHOLE, 1000000, LifeInsurance::TERM_20_YEARS));
    ASSERT_TRUE(insurance.buyLifeInsurance(LifeInsurance::TYPE_TERM, 1000000, LifeInsurance::TERM_20_YEARS));
    for (int month = 0; month < 60; ++month)
        insurance.endOfMonth();
    const int surrender = insurance.getTotalSurrenderValue(), cash = life.account().cashSavings();
    EXPECT_GT(surrender, 0);

    open("Insurance");
    gallery.show("wallet-accounts-insurance");
    EXPECT_TRUE(robot.sees("Personal Accident Ins. ($19/mth)") && robot.sees("Term Life Insurance 2 ($688/yr)"));
    const auto cancelFirst = [&](const char* answer) { robot.wait(1).tap("Cancel").wait(0.1).tap(answer).wait(0.1); };
    cancelFirst("btn_no");
    EXPECT_NE(life.lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE), nullptr);
    for (int plan = 0; plan < 5; ++plan) {
        EXPECT_TRUE(robot.sees("Insurance")) << plan;
        cancelFirst("btn_yes");
    }
    EXPECT_EQ(life.lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE), nullptr);
    EXPECT_FALSE(insurance.integratedShield() || insurance.criticalIllness());
    EXPECT_TRUE(insurance.lifeInsuranceWholePlans().empty() && insurance.lifeInsuranceTermPlans().empty());
    EXPECT_EQ(life.account().cashSavings(), cash + surrender);
    EXPECT_TRUE(robot.sees("No Insurance Yet"));
}

TEST_F(WalletAccountsTest, anInsuranceIsBoughtFromTheAdviserWhoComesBy)
{
    life.insurance().unlockAccident();
    life.insurance().unlockLife();
    AccidentInsurance::buy();
    open("Insurance");
    robot.tap("Buy").wait(0.1);
    gallery.show("wallet-insurance-menu");
    robot.tap("Integrated Shield").tap("Accident").wait(0.1);
    EXPECT_TRUE(robot.sees("You already have this: accident insurance. One is enough."));
    robot.tap("btn_ok").wait(0.1).tap("Life Insurance").wait(0.1);
    EXPECT_EQ(nextEvent(), CommonEvents::ID_LIFE_INSURANCE);
    EXPECT_FALSE(wallet->stage() || robot.sees("Accident"));
}

TEST_F(WalletAccountsTest, aCardIsAppliedForAndCancelled)
{
    CreditCards& cards = life.creditCards();
    cards.apply(CreditCard::ID_GREENLEAF);
    cards.getCreditCard(CreditCard::ID_GREENLEAF)->useCard({today(), "Lamp", 150});
    open("Credit Cards");
    EXPECT_TRUE(robot.sees("$150"));
    robot.tap("creditcard_lifestyle").wait(0.1);
    gallery.show("wallet-card-menu");
    robot.tap("Cancel Card").wait(0.1).tap("btn_yes").wait(0.1);
    EXPECT_FALSE(cards.hasCreditCard() || robot.sees("$150") || robot.sees("Cancel Card"));
    EXPECT_EQ(life.account().cashSavings(), 5000 + 100 - 150);
    gallery.show("wallet-accounts-cards");
    robot.tap("Apply").wait(0.1);
    EXPECT_EQ(nextEvent(), CommonEvents::ID_SKYWARD_CREDIT_CARD_APPLICATION);
    EXPECT_FALSE(wallet->stage());
}

TEST_F(WalletAccountsTest, aLoanIsPaidOffFaster)
{
    life.loans().collegeLoan().setLoan(20000, 60);
    life.investment().activate();
    open("Investments");
    robot.drag({200, 250}, {200, 60}).wait(1);
    robot.tap("Loans").wait(1); // it opens below the window, and comes up
    gallery.show("wallet-accounts-below");
    robot.tap("Edit").wait(0.1).drag({25, 90}, {400, 90});
    EXPECT_TRUE(robot.sees("REPAYMENT PLAN"));
    robot.tap("btn_ok").wait(0.1);
    EXPECT_TRUE(robot.sees(dollars(20000 - 5100)));
    gallery.show("wallet-accounts-loan");
}

TEST_F(WalletAccountsTest, everyDecisionLeadsBackToTheWallet)
{
    life.investment().activate();
    open("Investments");
    gallery.show("wallet-accounts-investments");
    for (const char* button : {"Investment\nProducts", "Price\nChart"}) {
        robot.tap(button).wait(0.1);
        while (robot.sees("btn_close"))
            robot.tap("btn_close").wait(0.1);
        EXPECT_TRUE(robot.sees("Buy/Sell")) << button;
    }
    robot.tap("Investment\nProfile");
    EXPECT_EQ(nextEvent(), CommonEvents::ID_INVEST_PROFILE);
}

TEST_F(WalletAccountsTest, theFirstTradeBeginsWithTheAccountsThatItTakes)
{
    life.investment().activate();
    open("Investments");
    robot.tap("Buy/Sell").wait(0.1);
    EXPECT_FALSE(wallet->stage());
    EXPECT_TRUE(PopupManager::instance().hasFlow()) << "nobody saves or leaves in the middle of it";
    gallery.show("wallet-first-trade");
    for (int page = 0; page < 4; ++page)
        robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("BUY/SELL STOCKS"));
    robot.tap("btn_close").wait(0.1).tap("Buy/Sell").wait(0.1);
    EXPECT_TRUE(robot.sees("BUY/SELL STOCKS")) << "at once, from then on";
}
