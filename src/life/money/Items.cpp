#include "life/money/Items.h"

#include "base/Money.h"
#include "life/save/Variables.h"
#include "life/story/Textures.h"
#include "life/tables/TextTable.h"

namespace {

enum Column { NAME, COMPULSORY, COST_LOW, COST_MEDIUM, COST_HIGH, DURABILITY_MIN, DURABILITY_MAX };

std::vector<ItemPurchaseData> personalItems;
std::vector<ItemPurchaseData> householdItems;

ItemPurchaseData readItem(const TableRow& row)
{
    const auto number = [&](Column column) { return wholeDollars(toNumber(row[column])); };
    ItemPurchaseData item;
    item.name = row[NAME];
    item.compulsory = lowerCase(row[COMPULSORY]) == "true";
    item.costLow = number(COST_LOW);
    item.costHigh = number(COST_HIGH);
    item.costMedium
        = row[COST_MEDIUM].empty() ? item.costLow + (item.costHigh - item.costLow) / 2 : number(COST_MEDIUM);
    const bool lasts = !row[DURABILITY_MIN].empty();
    item.durabilityMin = lasts ? number(DURABILITY_MIN) : 8;
    item.durabilityMax = lasts ? number(DURABILITY_MAX) : 10;
    return item;
}

}

int ItemPurchaseData::priceStep() const
{
    int step = 1;
    for (int rest = costLow; rest >= 10; rest /= 10)
        step *= 10;
    return step >= 100 ? step / 2 : step;
}

Item::Item(int type, std::string name, int cost, const Date& dateBought)
    : _type(type)
    , _name(std::move(name))
    , _cost(cost)
    , _dateBought(dateBought)
{
}

Tree Item::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "type", _type);
    saveVariable(tree, "name", _name);
    saveVariable(tree, "cost", _cost);
    saveVariable(tree, "dateBought", _dateBought);
    return tree;
}

void Item::load(const Tree& tree)
{
    _type = loadVariable(tree, "type", _type);
    _name = loadVariable(tree, "name", _name);
    _cost = loadVariable(tree, "cost", _cost);
    _dateBought = loadVariable(tree, "dateBought", _dateBought);
}

void Items::addItem(const Item& item)
{
    _items.at(item.type()).push_back(item);
}

bool Items::removeItem(int type, const std::string& name)
{
    std::vector<Item>& items = _items.at(type);
    const auto found = std::find_if(items.begin(), items.end(), [&](const Item& item) { return item.name() == name; });
    if (found == items.end())
        return false;
    items.erase(found);
    return true;
}

std::vector<Item> Items::getItems(int type) const
{
    if (type != -1)
        return _items.at(type);
    std::vector<Item> all = _items[TYPE_PERSONAL];
    all.insert(all.end(), _items[TYPE_HOUSEHOLD].begin(), _items[TYPE_HOUSEHOLD].end());
    return all;
}

void Items::reset()
{
    _items = {};
}

Tree Items::save() const
{
    Tree items = Tree::object();
    for (int type = 0; type < TOTAL_TYPES; ++type) {
        if (!_items[type].empty())
            items[std::to_string(type)] = saveList(_items[type], [](const Item& item) { return item.save(); });
    }
    Tree tree = Tree::object();
    tree["items"] = std::move(items);
    return tree;
}

void Items::load(const Tree& tree)
{
    reset();
    for (int type = 0; type < TOTAL_TYPES; ++type) {
        loadList(branch(branch(tree, "items"), std::to_string(type)),
            [&](const Tree& item) { _items[type].emplace_back().load(item); });
    }
}

void Items::parseLoadedData(const std::string& table, const std::string& text)
{
    std::vector<ItemPurchaseData>& catalogue = table == "ItemsPersonal" ? personalItems : householdItems;
    catalogue.clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (row[NAME].empty())
            continue;
        std::erase_if(catalogue, [&](const ItemPurchaseData& item) { return item.name == row[NAME]; });
        catalogue.push_back(readItem(row));
    }
}

std::vector<ItemPurchaseData> Items::getAllItemsPersonal()
{
    return personalItems;
}
std::vector<ItemPurchaseData> Items::getAllItemsHousehold()
{
    return householdItems;
}

std::optional<ItemPurchaseData> Items::getItem(const std::string& name, int type)
{
    for (const ItemPurchaseData& item : type == TYPE_HOUSEHOLD ? householdItems : personalItems) {
        if (item.name == name)
            return item;
    }
    return {};
}

std::string Items::getTitle(int type)
{
    return type == TYPE_PERSONAL ? "Personal" : type == TYPE_HOUSEHOLD ? "Household" : "Title";
}

std::string Items::getIconTextureName(int type)
{
    return type == TYPE_PERSONAL || type == TYPE_HOUSEHOLD ? Textures::thumbnailSelf() : "";
}
