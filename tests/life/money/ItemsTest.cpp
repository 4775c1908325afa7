#include "life/money/Items.h"
#include "life/money/shares/Investment.h"
#include "tests/life/Life.h"

TEST_F(Life, theShopFillsTheGapsOfItsCatalogue)
{
    EXPECT_EQ(Items::getAllItemsPersonal().size(), 4u);
    EXPECT_EQ(Items::getAllItemsHousehold().size(), 9u);
    const ItemPurchaseData camera = Items::getItem("Camera", Items::TYPE_PERSONAL).value();
    EXPECT_EQ(camera.costMedium, 550);
    EXPECT_EQ(camera.priceStep(), 50);
    const ItemPurchaseData aircon = Items::getItem("Aircon", Items::TYPE_HOUSEHOLD).value();
    EXPECT_TRUE(aircon.compulsory);
    EXPECT_EQ(aircon.durabilityMin, 8);
    EXPECT_EQ(aircon.durabilityMax, 10);
    EXPECT_EQ(aircon.priceStep(), 500);
    const ItemPurchaseData coffeeMachine = Items::getItem("Coffee Machine", Items::TYPE_HOUSEHOLD).value();
    EXPECT_FALSE(coffeeMachine.compulsory);
    EXPECT_EQ(coffeeMachine.priceStep(), 10);
    EXPECT_FALSE(Items::getItem("Camera", Items::TYPE_HOUSEHOLD));
}

TEST_F(Life, whatIsOwnedIsSaved)
{
    Items& items = life.items();
    items.addItem({Items::TYPE_HOUSEHOLD, "TV", 2000, {2015, 0, 2}});
    const Tree saved = items.save();
    items.load(saved);
    EXPECT_EQ(items.save(), saved);
    items.addItem({Items::TYPE_PERSONAL, "Camera", 550, {2015, 0, 3}});
    ASSERT_EQ(items.getItems().size(), 2u);
    EXPECT_EQ(items.getItems().front().name(), "Camera");
    EXPECT_TRUE(items.removeItem(Items::TYPE_HOUSEHOLD, "TV"));
    EXPECT_FALSE(items.removeItem(Items::TYPE_HOUSEHOLD, "TV"));

    life.investment().activate();
    life.investment().load(Tree::object());
    EXPECT_FALSE(life.investment().isActive());
}
