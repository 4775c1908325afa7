#include "flows/home/HousingFlow.h"

#include "life/money/Account.h"
#include "life/money/Items.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "tests/robot/Friends.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct HousingFlowTest : Screen {
    HousingFlowTest()
    {
        life.gameTimeline().startGame();
        life.player().setName("Nur Syafiqah Binte");
        live(35, 5000, 152200, 91350);
        gallery.newStreet(false);
    }

    void live(int age, int salary, int savings, int cpf)
    {
        life.player().setAge(age);
        life.career().setJob(3, 1, salary);
        life.account().initSavings(savings);
        life.account().setCpfOA(cpf);
    }
    void open(bool isMoneyTools = false)
    {
        const auto flow = std::make_shared<HousingFlow>(isMoneyTools);
        flow->miscSignal().add(flow.get(), [this](const std::string& outcome) { told += outcome + " "; });
        flow->show();
        robot.wait(0.1).tap("btn_ok").tap("btn_ok");
    }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
    void readOn(const std::vector<std::string>& pages)
    {
        for (const std::string& page : pages) {
            gallery.show("home-" + page);
            robot.tap("btn_ok");
        }
    }

    std::string told;
};

TEST_F(HousingFlowTest, theWayToAHome)
{
    open();
    robot.tap("btn_back").tap("btn_back");
    readOn({"intro", "loan-intro", "none"});
    EXPECT_TRUE(robot.sees("Please choose a choice to proceed."));
    robot.tap("btn_ok").tap("HDB (Resale)");
    EXPECT_TRUE(robot.sees("$2,291/mth"));
    readOn({"pick", "loan", "renovation", "household-intro"});
    robot.tap("Nice to have");
    gallery.show("home-household-more");
    robot.drag({310, 225}, {310, 150}).wait(1);
    EXPECT_TRUE(robot.sees("$6,500")) << "who scrolls buys nothing";
    robot.tap("$250"); // a small sound system
    EXPECT_TRUE(robot.sees("$6,750"));
    robot.tap("Must have");
    readOn({"household", "costs-intro"});
    robot.tap("Agent Fee");
    readOn({"costs", "interest-intro"});
    gallery.show("home-rates");
    robot.tap("Floating Rate");
    gallery.show("home-floating");
    robot.tap("btn_back").tap("Fixed Rate");
    readOn({"fixed", "installment"});
    robot.drag({132, 107}, {30, 107});
    gallery.show("home-least-cash");
    readOn({"plan", "summary", "new"});
    EXPECT_FALSE(isOpen());
    ASSERT_TRUE(life.houses().ownHouse());
    EXPECT_EQ(life.houses().houses().front()->cpfUsed(), 85800);
    EXPECT_EQ(life.account().cpfOA(), 91350 + 15000 - 85800);
    EXPECT_EQ(life.account().cashSavings(), 152300 - 28600 - 50736);
    EXPECT_EQ(life.loans().getTotalLoansAmount(), 457600);
    EXPECT_EQ(life.items().getItems(Items::TYPE_HOUSEHOLD).size(), 5u);
}

TEST_F(HousingFlowTest, aFortuneForAPalace)
{
    goTo({2055, 0, 1});
    live(24, 999999, 99999999, 99999999);
    life.player().setIsMarried(true);
    life.player().setIsSpouseWorking(true);
    open();
    robot.tap("Landed Property");
    readOn({"pick-dearest", "loan-dearest"});
    robot.drag({150, 90}, {450, 90});
    readOn({"renovation-dearest"});
    robot.tap("btn_ok").tap("btn_ok").tap("btn_ok");
    readOn({"costs-dearest"});
    robot.tap("btn_ok").tap("Fixed Rate").tap("btn_ok");
    readOn({"installment-dearest", "plan-dearest", "summary-dearest"});
}

TEST_F(HousingFlowTest, aNewFlatWithoutALoan)
{
    live(61, 3000, 999999, 99999);
    open();
    robot.tap("HDB (New)");
    readOn({"no-loan"});
    EXPECT_TRUE(robot.sees("How much will you spend on your renovation?"));
    robot.tap("btn_ok").tap("btn_ok").tap("btn_ok").tap("btn_ok").tap("btn_ok");
    robot.drag({300, 107}, {440, 107});
    readOn({"plan-no-loan", "summary-no-loan"});
}

TEST_F(HousingFlowTest, familyAndFriendsHelpOnce)
{
    const Friends network;
    const auto playScene = Outside::instance().playScene;
    Outside::instance().playScene = [playScene](Outside::Scene scene) {
        scene.whenBlack = [whenBlack = scene.whenBlack] { // a scene may say it twice
            whenBlack();
            whenBlack();
        };
        playScene(scene);
    };
    const int friends = life.attributes().getAttribute(Attributes::SOCIAL);
    open();
    robot.tap("HDB (Resale)");
    while (!robot.sees("btn_yes"))
        robot.tap(robot.sees("Fixed Rate") ? "Fixed Rate" : "btn_ok");
    gallery.show("home-share");
    robot.tap("btn_yes").tap("btn_ok");
    Outside::instance().playScene = playScene;
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.houses().numHouseOwn(), 1);
    EXPECT_EQ(life.attributes().getAttribute(Attributes::SOCIAL), friends + 3);
    constexpr int DISCOUNT = 4000, GIFT = 1000;
    EXPECT_EQ(life.account().cashSavings(), 152300 - 28600 - 50486 + DISCOUNT + GIFT);
}

TEST_F(HousingFlowTest, theBankAndTheLawHaveTheirLimits)
{
    live(24, 5000, 70000, 40000);
    open();
    robot.tap("HDB (New)");
    EXPECT_TRUE(robot.sees("You must be at least 35 years old or married."));
    robot.tap("btn_ok").tap("Condominium").tap("btn_ok");
    EXPECT_TRUE(robot.sees("You do not have enough money for the Down Payment."));
    robot.tap("btn_ok");

    live(35, 5000, 300000, 300000);
    robot.tap("HDB (Resale)").drag({275, 188}, {40, 188});
    EXPECT_TRUE(robot.sees("$100,000"));
    EXPECT_TRUE(robot.sees("17%"));
    gallery.show("home-least-loan");
    robot.wait(2);
    EXPECT_FALSE(robot.sees("Minimum bank loan amount is $100,000."));

    robot.tap("Landed Property").tap("HDB (New)");
    EXPECT_TRUE(robot.sees("Minimum bank loan amount is $100,000.")); // less of a dear home is too little of this one
    gallery.show("home-cheaper");
}

TEST_F(HousingFlowTest, asACalculatorItChangesNoLife)
{
    live(35, 0, 0, 0);
    open(true);
    robot.tap("HDB (New)");
    gallery.show("home-rules");
    robot.tap("btn_ok").tap("btn_ok").tap("HDB (Resale)").tap("btn_ok").tap("HDB (New)").tap("btn_ok");
    EXPECT_TRUE(robot.sees("60% of your gross")) << "and no other rule again";
    robot.tap("btn_ok").tap("btn_ok");
    EXPECT_TRUE(robot.sees("$35,000")) << "the renovation, at the prices of 2013";
    for (int page = 0; page < 6; ++page)
        robot.tap("btn_ok");
    robot.tap("Fixed Rate");
    while (isOpen())
        robot.tap("btn_ok");
    EXPECT_EQ(told, "true false ");
    EXPECT_FALSE(life.houses().ownHouse());
    EXPECT_EQ(life.account().cpfOA(), 0);
}
