/*
 * Charges the player for a hospital policy once in twelve months and lets the premium rise with
 * age. parseLoadedData fills a price list that all policies share, and it has to run before a
 * policy is bought, because getPremiumCost gives 0 while the list is empty. endOfMonth counts the
 * months, pays at the year's end and then looks up the price for the next year.
 */
#include "life/money/insurance/IntegratedShield.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/tables/TextTable.h"
#include "life/words/ExpenseTitle.h"

namespace {

constexpr int TYPES = 3;

struct Band {
    int fromAge;
    std::array<int, TYPES> premiums;
};

std::vector<Band> bands; // youngest first

}

void IntegratedShield::parseLoadedData(const std::string&, const std::string& text)
{
    // Reading the table again replaces the bands instead of doubling them.
    bands.clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        const auto number = [&](int column) { return wholeDollars(toNumber(row[column])); };
        if (!row[0].empty())
            bands.push_back({number(0), {number(1), number(2), number(3)}});
    }
}

int IntegratedShield::getPremiumCost(int type, int age)
{
    if (age == 0)
        age = life().player().age();
    int premium = 0;
    // The last band that the age has reached wins, so the order youngest first matters. With bands
    // from 21, 31 and 41, an age of 35 ends on the premium from 31. Below the first band, or for
    // an unknown type, the premium stays 0.
    for (const Band& band : bands) {
        if (band.fromAge <= age && type >= 0 && type < TYPES)
            premium = band.premiums[type];
    }
    return premium;
}

IntegratedShield::IntegratedShield(int type)
    : _type(type)
    , _premiumCost(getPremiumCost(type))
{
}

void IntegratedShield::endOfMonth()
{
    ++_monthsPassed;
    if (_monthsPassed % 12 != 0)
        return;
    // The finished year is charged at the old premium; a rise found below counts from the next
    // payment.
    const int inCash = life().account().useCpfMa(_premiumCost);
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::INTEGRATED_SHIELD_INSURANCE);
    life().account().addExpense({today(), title, inCash}, Expense::FORCED);

    // The premium only goes up here, and the notice is sent only when it does.
    const int premium = getPremiumCost(_type);
    if (premium <= _premiumCost)
        return;
    _premiumCost = premium;
    life().gameTimeline().addNextEvent(CommonEvents::ID_INTEGRATED_SHIELD_UPDATE_NOTICE);
}

Tree IntegratedShield::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "type", _type);
    saveVariable(tree, "monthsPassed", _monthsPassed);
    saveVariable(tree, "premiumCost", _premiumCost);
    return tree;
}

void IntegratedShield::load(const Tree& tree)
{
    // The type comes first, as the fallback for the premium needs it. That fallback also asks for
    // the player's present age.
    _type = loadVariable(tree, "type", _type);
    _monthsPassed = loadVariable(tree, "monthsPassed", _monthsPassed);
    // Older saves don't tell the premium.
    _premiumCost
        = hasVariable(tree, "premiumCost") ? loadVariable(tree, "premiumCost", _premiumCost) : getPremiumCost(_type);
}
