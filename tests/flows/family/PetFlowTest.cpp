#include "flows/family/PetFlow.h"

#include "life/money/Account.h"
#include "life/person/Pets.h"
#include "tests/robot/Screen.h"
#include "velos/PopupManager.h"

struct PetFlowTest : Screen {
    PetFlowTest()
    {
        life.gameTimeline().startGame();
        gallery.newStreet(false);
    }

    void open()
    {
        std::make_shared<PetFlow>()->show();
        robot.wait(0.1);
    }
    void swipe() { robot.drag({280, 80}, {210, 80}, 1).wait(1); }
    bool isOpen() const { return PopupManager::instance().hasPopup(); }
};

TEST_F(PetFlowTest, aDogIsChosenNamedAndTakenHome)
{
    life.account().initSavings(1000);
    open();
    gallery.show("pet-kind");
    robot.tap("button_dog");
    gallery.show("pet-duties");
    robot.tap("btn_ok");
    gallery.show("pet-feelings");
    robot.tap("btn_ok");
    EXPECT_TRUE(robot.sees("6 months old"));
    gallery.show("pet-first");
    swipe();
    EXPECT_TRUE(robot.sees("1 year old"));
    gallery.show("pet-second");
    robot.tap("btn_ok");
    gallery.show("pet-food");
    robot.tap("Wet Food");
    gallery.show("pet-name");
    robot.tap(240, 118).type("WWWWWWWWWWWWWWWWWWWW").tap("btn_ok");
    gallery.show("pet-name-for-good");
    robot.tap("btn_ok");
    gallery.show("pet-adopted");
    robot.tap("btn_ok");
    EXPECT_FALSE(isOpen());
    ASSERT_EQ(life.pets().numPetsOwn(), 1);
    EXPECT_EQ(life.pets().getPetAt(0).name(), "BoomerWWWW");
    EXPECT_EQ(life.account().cashSavings(), 1100 - 180);
}

TEST_F(PetFlowTest, whoCannotPayGoesHomeAlone)
{
    open();
    robot.tap("button_dog").tap("btn_ok").tap("btn_ok").tap("btn_ok").tap("Dry Food");
    robot.tap("btn_ok").tap("btn_ok").tap("btn_ok");
    EXPECT_TRUE(robot.sees("Not enough money!"));
    robot.tap("btn_ok");
    for (int page = 0; page < 8; ++page) {
        EXPECT_TRUE(isOpen());
        robot.tap("btn_back");
    }
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(life.pets().numPetsOwn(), 0);
}

TEST_F(PetFlowTest, theShelterMayBeNearlyEmpty)
{
    Tree saved = life.pets().save();
    saved["dogMaleNames"] = saved["dogFemaleNames"] = saved["catMaleNames"] = Tree::array();
    saved["catFemaleNames"] = {"Cleopatra"};
    life.pets().load(saved);
    open();
    robot.tap("button_dog");
    EXPECT_TRUE(robot.sees("button_cat")) << "there is no dog to adopt";
    robot.tap("button_cat").tap("btn_ok").tap("btn_ok");
    swipe();
    EXPECT_TRUE(robot.sees("Cleopatra"));
    gallery.show("pet-last");
}
