#include "life/money/home/HouseholdItems.h"

#include "life/GameManager.h"
#include "life/money/Inflation.h"

HouseholdItems::HouseholdItems(Prices prices)
    : _prices(prices)
{
    for (const ItemPurchaseData& item : Items::getAllItemsHousehold())
        _rows.push_back({item, item.compulsory ? MEDIUM : NONE});
    std::stable_partition(_rows.begin(), _rows.end(), [](const Row& row) { return row.item.compulsory; });
}

int HouseholdItems::price(int row, Option option) const
{
    if (option == NONE)
        return 0;
    const ItemPurchaseData& item = entryOf(_rows, row, "item").item;
    const int price = option == LOW ? item.costLow : option == MEDIUM ? item.costMedium : item.costHigh;
    return _prices == Prices::TODAY ? life().inflation().getInflatedAmount(price, item.priceStep()) : price;
}

void HouseholdItems::choose(int row, Option option)
{
    Row& chosen = entryOf(_rows, row, "item");
    if (!chosen.item.compulsory && chosen.chosen == option)
        option = NONE;
    chosen.chosen = option;
}

int HouseholdItems::total() const
{
    int total = 0;
    for (int row = 0; row < count(); ++row)
        total += price(row, chosen(row));
    return total;
}

void HouseholdItems::buy() const
{
    for (int row = 0; row < count(); ++row) {
        if (const int cost = price(row, chosen(row)))
            life().items().addItem({Items::TYPE_HOUSEHOLD, item(row).name, cost, today()});
    }
}
