#include "life/money/Items.h"
#include "life/money/shares/Investment.h"
#include "tests/life/Life.h"

TEST_F(Life, theShopFillsTheGapsOfItsCatalogue)
{
    const auto find = [](const std::vector<ItemPurchaseData>& items, const std::string& name) {
        return *std::find_if(items.begin(), items.end(), [&](const auto& item) { return item.name == name; });
    };
    EXPECT_EQ(Items::getAllItemsPersonal().size(), 4u);
    EXPECT_EQ(Items::getAllItemsHousehold().size(), 9u);
    const ItemPurchaseData camera = find(Items::getAllItemsPersonal(), "Camera");
    EXPECT_EQ(camera.costMedium, 550);
    EXPECT_EQ(camera.priceStep(), 50);
    const ItemPurchaseData aircon = find(Items::getAllItemsHousehold(), "Aircon");
    EXPECT_TRUE(aircon.compulsory);
    EXPECT_EQ(aircon.durabilityMin, 8);
    EXPECT_EQ(aircon.durabilityMax, 10);
    EXPECT_EQ(aircon.priceStep(), 500);
    const ItemPurchaseData coffeeMachine = find(Items::getAllItemsHousehold(), "Coffee Machine");
    EXPECT_FALSE(coffeeMachine.compulsory);
    EXPECT_EQ(coffeeMachine.priceStep(), 10);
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

    life.investment().activate();
    life.investment().load(Tree::object());
    EXPECT_FALSE(life.investment().isActive());
}
