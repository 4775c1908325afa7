#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <array>
#include <optional>
#include <string>
#include <vector>

// Something in the shop: three price levels of 2013, and the years that it lasts.
struct ItemPurchaseData {
    std::string name;
    bool compulsory = false;
    int costLow = 0;
    int costMedium = 0;
    int costHigh = 0;
    int durabilityMin = 0;
    int durabilityMax = 0;

    int priceStep() const; // dear things don't change their price by a dollar
};

// Something that the player bought and owns.
class Item : public ILoadable {
public:
    Item() = default; // to be loaded
    Item(int type, std::string name, int cost, const Date& dateBought);

    int type() const { return _type; }
    const std::string& name() const { return _name; }
    int cost() const { return _cost; }
    const Date& dateBought() const { return _dateBought; }

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    int _type = 0;
    std::string _name;
    int _cost = 0;
    Date _dateBought;
};

// The things a player owns, and the shop's catalogue of those to be had.
class Items : public ILoadable {
public:
    static constexpr int TYPE_PERSONAL = 0;
    static constexpr int TYPE_HOUSEHOLD = 1;
    static constexpr int TOTAL_TYPES = 2;

    void addItem(const Item& item);
    bool removeItem(int type, const std::string& name); // the oldest of that name; false when there is none
    std::vector<Item> getItems(int type = -1) const; // -1: all, personal ones first

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

    static void parseLoadedData(const std::string& table, const std::string& text);
    static std::vector<ItemPurchaseData> getAllItemsPersonal();
    static std::vector<ItemPurchaseData> getAllItemsHousehold();
    static std::optional<ItemPurchaseData> getItem(const std::string& name, int type); // none when there is no such
    static std::string getTitle(int type);
    static std::string getIconTextureName(int type);

private:
    std::array<std::vector<Item>, TOTAL_TYPES> _items;
};
