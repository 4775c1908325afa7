#pragma once
#include "base/Entry.h"
#include "life/money/Items.h"
#include "life/money/Prices.h"

// What a new home is furnished with: everybody needs a fridge, not everybody a
// coffee machine. Each comes at a low, a medium and a high price.
class HouseholdItems {
public:
    enum Option { NONE = -1, LOW, MEDIUM, HIGH };

    explicit HouseholdItems(Prices prices = Prices::TODAY);

    int count() const { return int(_rows.size()); }
    const ItemPurchaseData& item(int row) const { return entryOf(_rows, row, "item").item; }
    int price(int row, Option option) const;
    Option chosen(int row) const { return entryOf(_rows, row, "item").chosen; }
    // Choosing the same again puts it back on the shelf, if one can do without.
    void choose(int row, Option option);

    int total() const;
    void buy() const; // they are paid for with the home

private:
    struct Row {
        ItemPurchaseData item;
        Option chosen;
    };

    Prices _prices;
    std::vector<Row> _rows;
};
