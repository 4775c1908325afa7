#include "flows/ProductsFlow.h"

#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct ProductsFlowTest : Screen {
    void open(ProductsFlow::Kind kind)
    {
        std::make_shared<ProductsFlow>(kind)->show();
        robot.wait(0.1);
    }
    void turnPage() { robot.tap(437, 275); }
    void turnBack() { robot.tap(43, 275); }
};

TEST_F(ProductsFlowTest, explainsEachInvestment)
{
    open(ProductsFlow::INVESTMENTS);
    turnBack(); // there is nothing before it
    for (const char* product : {"Fixed Deposits", "Bonds", "Unit Trusts", "Exchange-Traded Funds", "Stocks",
             "Currencies", "Commodities", "Structured Products"}) {
        EXPECT_TRUE(robot.sees(product)) << product;
        gallery.show(std::string{"products-"} + product);
        turnPage();
    }
    EXPECT_TRUE(robot.sees("Structured Products"));
    turnBack();
    EXPECT_TRUE(robot.sees("Commodities"));
    robot.tap("btn_close");
    EXPECT_FALSE(PopupManager::instance().hasPopup());
}

TEST_F(ProductsFlowTest, explainsInsuranceThatIsNotSold)
{
    open(ProductsFlow::INSURANCE);
    gallery.show("products-linked");
    turnPage();
    EXPECT_TRUE(robot.sees("Endowment life insurance policies"));
    gallery.show("products-endowment");
}
