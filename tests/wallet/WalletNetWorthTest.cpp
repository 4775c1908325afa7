#include "base/Utils.h"
#include "life/money/Account.h"
#include "life/money/car/Car.h"
#include "life/money/car/Cars.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Stocks.h"
#include "tests/robot/Screen.h"
#include "wallet/Wallet.h"

struct WalletNetWorthTest : Screen {
    WalletNetWorthTest()
    {
        life.gameTimeline().startGame();
        gallery.newStreet();
    }

    void open()
    {
        wallet->show();
        wallet->gotoTab(Wallet::TAB_NET_WORTH);
        robot.wait(0.1);
    }

    const std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

TEST_F(WalletNetWorthTest, whoOwesNothingSeesAGreyDisc)
{
    life.account().initSavings(900);
    open();
    gallery.show("wallet-networth-new");
    EXPECT_TRUE(robot.sees("Net Worth: $1,000"));
    EXPECT_TRUE(robot.sees("Cash and Savings")) << "the first slice that there is";
    EXPECT_TRUE(robot.sees("No Liabilities"));
}

TEST_F(WalletNetWorthTest, aFingerTurnsAPieAndTheBubbleNamesWhatComesUp)
{
    constexpr Point MIDDLE{118.5, 211.5};
    life.account().initSavings(2000000);
    life.stocks().add(200000);
    const House& home = life.houses().buyHouse(House::TYPE_LANDED, 0);
    life.loans().addHousingLoan(home.index(), 1234567, 300, "interest_rate_type_fixed");
    life.loans().collegeLoan().setLoan(30000, 60);
    life.loans().addCarLoan(life.cars().buyCar(0).index(), 200000, 60);
    open();
    gallery.show("wallet-networth-full");
    EXPECT_TRUE(robot.sees("House"));
    const Point icon = robot.placeOf("icon_networth_investments");

    // Clockwise by a quarter: what lay at nine o'clock comes under the pointer.
    const auto turn = [&] { robot.drag({MIDDLE.x - 60, MIDDLE.y}, {MIDDLE.x, MIDDLE.y - 60}); };
    turn();
    gallery.show("wallet-networth-turned");
    EXPECT_FALSE(robot.sees("House"));
    EXPECT_TRUE(robot.sees("Cash and Savings"));
    for (int quarter = 1; quarter < 4; ++quarter)
        turn();
    EXPECT_NEAR(robot.placeOf("icon_networth_investments").x, icon.x, 1);

    turn();
    wallet->gotoTab(Wallet::TAB_ACCOUNTS);
    wallet->gotoTab(Wallet::TAB_NET_WORTH);
    robot.wait(0.1);
    EXPECT_TRUE(robot.sees("House")) << "as it was at first";
}

TEST_F(WalletNetWorthTest, anOverdrawnAccountLowersTheTotalAndHasNoSlice)
{
    life.account().initSavings(-5000);
    life.houses().buyHouse(House::TYPE_LANDED, 0);
    open();
    gallery.show("wallet-networth-overdrawn");
    EXPECT_TRUE(robot.sees("Assets\n" + dollars(life.houses().getAllHousesValue() - 4900)));
    EXPECT_FALSE(robot.sees("icon_networth_cash"));
}
