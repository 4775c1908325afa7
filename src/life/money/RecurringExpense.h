#pragma once
#include "life/ILoadable.h"

#include <optional>
#include <string>
#include <vector>

// Something that the player pays for every month: food, a hobby, a child's
// school, an installment. Its id may end in the number of the child, pet, car,
// home or policy that it belongs to: "id_kid_primary0".
class RecurringExpense : public ILoadable {
public:
    RecurringExpense() = default; // to be loaded
    RecurringExpense(const std::string& id, int amount, int baseYear, const std::optional<std::string>& title = {});

    void changeAmount(int amount, int year);
    void pay();
    void inflate();
    // What the player feels of it: half of it where a working spouse pays the rest.
    int getSpecialAmount() const;

    const std::string& id() const { return _id; }
    std::string title() const { return _title.value_or(""); }
    void setTitle(const std::string& title) { _title = title; }
    int amount() const { return _amount; }
    int baseAmount() const { return _baseAmount; }
    std::string category() const { return _category.value_or(""); }
    bool isUsingCreditCard() const { return _isUsingCreditCard; }
    void setIsUsingCreditCard(bool isUsing) { _isUsingCreditCard = isUsing; }
    bool allowDelete() const { return false; }
    bool allowCreditCard() const;

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

    // What the table offers and allows for an expense, in today's prices.
    static void parseLoadedData(const std::string& table, const std::string& text);
    static int getMin(const std::string& id);
    static int getPoint1(const std::string& id);
    static int getPoint2(const std::string& id);
    static int getMax(const std::string& id);
    static int getStep(const std::string& id);
    static int getDefault(const std::string& id);
    static int getDangerAmount(const std::string& id); // more than this is worth a word
    static bool isDoubleExpense(const std::string& id); // feeds a spouse who doesn't work, too
    static std::vector<std::string> getDoubleExpenseIds();
    static std::vector<std::string> getSharedExpenseIds(); // for a child, halved with a working spouse

    static std::string getBaseId(const std::string& id); // without the number at its end
    static std::optional<std::string> getTitle(
        const std::string& baseId, const std::string& param0 = "", const std::string& param1 = "");
    static std::string getBlurb(const std::string& id); // the small print in the wallet

// Read from the table by the build: "id_food" is ID_FOOD.
#include "life/words/RecurringExpensesIds.inc"

private:
    std::string _id;
    std::optional<std::string> _title;
    int _baseAmount = 0;
    int _baseYear = 0;
    int _amount = 0;
    std::optional<std::string> _category;
    bool _isUsingCreditCard = false;
};
