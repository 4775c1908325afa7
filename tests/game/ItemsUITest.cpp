#include "game/ItemsUI.h"

#include "life/money/Items.h"
#include "tests/robot/Screen.h"

struct ItemsUITest : Screen {};

TEST_F(ItemsUITest, listsWhatThePlayerOwns)
{
    for (int i = 0; i < 8; ++i)
        life.items().addItem(
            {Items::TYPE_HOUSEHOLD, "Washing machine with a dryer, and a very long name", 1250000, {}});
    gallery.newStreet();
    const auto panel = std::make_shared<ItemsUI>();
    panel->show();
    gallery.show("items-closed");
    robot.tap("Personal");
    EXPECT_TRUE(robot.sees("No Items"));
    gallery.show("items-none");
    robot.drag({150, 45}, {300, 45});
    EXPECT_TRUE(robot.sees("No Items")) << "that was no tap";
    robot.tap("Household");
    EXPECT_FALSE(robot.sees("No Items"));
    gallery.show("items");
    robot.tap("btn_close");
    EXPECT_FALSE(robot.sees("Household"));
}
