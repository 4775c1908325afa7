#include "base/Utils.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/Pets.h"
#include "tests/robot/Screen.h"
#include "wallet/Wallet.h"

struct WalletLifeStyleTest : Screen {
    WalletLifeStyleTest()
    {
        life.gameTimeline().startGame();
        life.account().initSavings(2000);
        life.career().setJob(3, 1, 3200);
        gallery.newStreet();
    }

    void open(const std::vector<std::string>& expenses)
    {
        for (const std::string& id : expenses)
            life.lifestyle().setExpense(id, 100, RecurringExpense::getTitle(id).value_or("Rock Climbing"));
        wallet->show();
        wallet->gotoTab(Wallet::TAB_LIFESTYLE);
        robot.wait(0.1);
    }
    // Where the lessons point.
    void tapPencil(int row) { robot.tap(301, 130 + 30 * row).wait(0.1); }
    void tapPayment(int row) { robot.tap(334, 130 + 30 * row).wait(0.1); }

    const std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

TEST_F(WalletLifeStyleTest, anAmountIsChangedAndCountsAtOnce)
{
    int opened = 0, closed = 0;
    wallet->editorOpenedSignal.add(wallet.get(), [&] { ++opened; });
    wallet->editorClosedSignal.add(wallet.get(), [&] { ++closed; });
    open({"id_food", "id_transport"});
    tapPencil(0);
    EXPECT_EQ(opened, 0) << "the pencils are out of sight";
    robot.tap("btn_lifestyle_edit").wait(0.3);
    gallery.show("wallet-lifestyle-edit");

    tapPencil(0);
    EXPECT_EQ(opened, 1);
    EXPECT_TRUE(robot.sees("SetFoodDialog"));
    gallery.show("wallet-lifestyle-editor");
    robot.drag({161, 109}, {250, 109}).tap("btn_ok").wait(0.1);
    EXPECT_EQ(closed, 1);
    const int food = life.lifestyle().getExpense("id_food")->amount();
    EXPECT_GT(food, 100);
    EXPECT_TRUE(robot.sees(dollars(food)));
    EXPECT_TRUE(robot.sees(dollars(food + 100))) << "all expenses";
    EXPECT_TRUE(robot.sees("btn_lifestyle_ok")) << "ready for the next one";

    wallet->gotoTab(Wallet::TAB_LIFESTYLE);
    EXPECT_TRUE(robot.sees("btn_lifestyle_edit"));
}

TEST_F(WalletLifeStyleTest, whatTheStoryAskedIsAskedAgain)
{
    life.pets().addPet(Pet::TYPE_DOG, "Cooper", 0, Pet::FOOD_WET, today(), "");
    const std::string petFood = "id_pet_food" + std::to_string(life.pets().getPetAt(0).index());
    const std::string ok = "btn_ok";
    struct Case {
        std::string expense, question, answer;
    };
    for (const auto& [expense, question, answer] :
        {Case{"id_food", "SetFoodDialog", ok}, Case{"id_transport", "SetTransportDialog", ok},
            Case{"id_shopping", "SetShoppingDialog", ok}, Case{"id_entertainment", "SetEntertainmentDialog", ok},
            Case{"id_sports", "SetSportsDialog", ok}, Case{"id_parents_allowance", "SetParentsAllowanceDialog", ok},
            Case{"id_hobby2", "SetHobbiesAmountDialog", "btn_back"}, Case{"petrol1", "SetPetrolDialog", ok},
            Case{petFood, "PetFoodDialog", "Dry Food ($42/mth)"}, Case{"id_accident_insurance", "", ""},
            Case{"id_housing_loan_installment", "", ""}, Case{"id_kids_allowance", "", ""}}) {
        life.lifestyle().reset();
        open({expense});
        robot.tap("btn_lifestyle_edit").wait(0.3);
        EXPECT_EQ(robot.sees("btn_edit"), !question.empty()) << expense;
        tapPencil(0);
        if (!question.empty()) {
            ASSERT_TRUE(robot.sees(question)) << expense;
            robot.tap(answer);
            EXPECT_FALSE(robot.sees(question)) << expense;
        }
    }
}

TEST_F(WalletLifeStyleTest, cashOrCard)
{
    open({"id_food", "id_parents_allowance", "id_life_insurance_whole0"});
    EXPECT_FALSE(robot.sees("icon_lifestyle_cash"));
    life.creditCards().apply(CreditCard::ID_GREENLEAF);
    wallet->gotoTab(Wallet::TAB_LIFESTYLE);
    gallery.show("wallet-lifestyle-cash");

    tapPayment(1);
    EXPECT_FALSE(robot.sees("Credit")) << "no card pays the parents";
    tapPayment(2);
    EXPECT_FALSE(robot.sees("Credit")) << "nor what a policy takes once a year";
    tapPayment(0);
    gallery.show("wallet-lifestyle-payment");
    robot.tap(20, 300).wait(0.1);
    EXPECT_FALSE(life.lifestyle().getExpense("id_food")->isUsingCreditCard());
    tapPayment(0);
    robot.tap("Credit").wait(0.1);
    EXPECT_TRUE(life.lifestyle().getExpense("id_food")->isUsingCreditCard());
    EXPECT_TRUE(robot.sees("icon_lifestyle_creditcard"));
    tapPayment(0);
    robot.tap("Cash").wait(0.1);
    EXPECT_FALSE(life.lifestyle().getExpense("id_food")->isUsingCreditCard());
}

TEST_F(WalletLifeStyleTest, aNoteExplainsAnAmountForAWhile)
{
    const std::string note = RecurringExpense::getBlurb("id_integrated_shield");
    open({"id_food", "id_integrated_shield"});
    robot.tap("icon_blurb").wait(2);
    gallery.show("wallet-lifestyle-note");
    EXPECT_TRUE(robot.sees(note));
    robot.wait(1);
    EXPECT_FALSE(robot.sees(note));
}
