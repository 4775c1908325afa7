/*
 * Sells, bills and ends the whole life and term policies. parseLoadedData sorts six tables into
 * two premium lists, which must be filled before a policy is made. The constructor fixes the
 * yearly premium by the age at purchase and enters a monthly expense under the policy's own id.
 * endOfMonth then charges the premium every twelfth month until the paying years are over, when a
 * term policy ends and a whole life policy stays on without further premiums.
 */
#include "life/money/insurance/LifeInsurance.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/LifeInsuranceSurrenderValue.h"
#include "life/money/insurance/PremiumTable.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"

namespace {

PremiumTable wholeLifePremiums;
PremiumTable termLifePremiums;

// The premiums are held by reference, so reading through the constant list below still fills the
// two tables above.
struct Source {
    const char* table;
    PremiumTable& premiums;
    int term;
};

const Source SOURCES[]{
    {"InsuranceWholeLifePremiums10Years", wholeLifePremiums, LifeInsurance::TERM_10_YEARS},
    {"InsuranceWholeLifePremiums20Years", wholeLifePremiums, LifeInsurance::TERM_20_YEARS},
    {"InsuranceWholeLifePremiumsUntil65", wholeLifePremiums, LifeInsurance::TERM_UNTIL_65},
    {"InsuranceTermLifePremiums10Years", termLifePremiums, LifeInsurance::TERM_10_YEARS},
    {"InsuranceTermLifePremiums20Years", termLifePremiums, LifeInsurance::TERM_20_YEARS},
    {"InsuranceTermLifePremiumsUntil65", termLifePremiums, LifeInsurance::TERM_UNTIL_65},
};

}

void LifeInsurance::parseLoadedData(const std::string& table, const std::string& text)
{
    // A table name that is not in the list changes nothing.
    for (const Source& source : SOURCES) {
        if (table == source.table)
            source.premiums.read(source.term, text);
    }
}

std::vector<int> LifeInsurance::getAllCoverages()
{
    return PremiumTable::coverages();
}

// A type other than TYPE_WHOLE is priced as a term policy.
int LifeInsurance::getPremiumCost(int type, int coverage, int term, int age)
{
    constexpr bool MAY_END_EARLY = true;
    const PremiumTable& premiums = type == TYPE_WHOLE ? wholeLifePremiums : termLifePremiums;
    return premiums.premium(term, coverage, age, MAY_END_EARLY);
}

// Members are set in the order of their declaration, so _ageBought must stay declared before
// _premiumCost, which is worked out from it.
LifeInsurance::LifeInsurance(int type, int coverage, int term, int index)
    : _type(type)
    , _coverage(coverage)
    , _termType(term)
    , _ageBought(life().player().age())
    , _index(index)
    , _premiumCost(getPremiumCost(type, coverage, term, _ageBought))
{
    // The monthly share is rounded up: a premium of 1000 a year is entered as 84 a month.
    life().lifestyle().setExpense(expenseId(), clampToInt(std::ceil(_premiumCost / 12.0)));
}

// The index at the end keeps the expenses of several policies of one type apart.
std::string LifeInsurance::expenseId() const
{
    return (_type == TYPE_WHOLE ? RecurringExpense::ID_LIFE_INSURANCE_WHOLE : RecurringExpense::ID_LIFE_INSURANCE_TERM)
        + std::to_string(_index);
}

// Until 65 the count depends on the age at purchase: bought at 30, premiums run for 35 years, or
// 420 months.
int LifeInsurance::premiumYears() const
{
    return _termType == TERM_10_YEARS ? 10 : _termType == TERM_20_YEARS ? 20 : 65 - _ageBought;
}

void LifeInsurance::endOfMonth()
{
    // Months go on counting after the last premium, because the surrender value depends on them.
    ++_monthsPassed;
    if (_isFullyPaid || _monthsPassed % 12 != 0)
        return;
    const std::string title = ExpenseTitle::getTitle(
        _type == TYPE_WHOLE ? ExpenseTitle::LIFE_INSURANCE_WHOLE : ExpenseTitle::LIFE_INSURANCE_TERM);
    life().account().addExpense({today(), title, _premiumCost}, Expense::FORCED);

    // This comes after the charge, so the last year is paid too: a 10-year policy pays its tenth
    // premium in month 120 and is then fully paid.
    if (_monthsPassed < premiumYears() * 12)
        return;
    _isFullyPaid = true;
    life().lifestyle().removeExpense(expenseId());
    if (_type == TYPE_TERM)
        life().insurance().terminateLifeInsurance(_type, _index);
}

// Taking the expense away needs the same type and index it was entered with. A whole life policy
// also pays out its surrender value as untaxed income; a term policy pays nothing.
void LifeInsurance::terminate()
{
    life().lifestyle().removeExpense(expenseId());
    if (_type == TYPE_WHOLE) {
        life().account().addIncome({today(), IncomeTitle::getTitle(IncomeTitle::LIFE_INSURANCE_SURRENDER),
            getSurrenderValue(), Income::TYPE_NON_TAXABLE});
    }
}

// Only full years count: after 35 months that is 2 years and still worth 0, while month 36 makes
// it 3, the first year with a value.
int LifeInsurance::getSurrenderValue() const
{
    return LifeInsuranceSurrenderValue::getValue(
        _coverage, _termType, _premiumCost, _ageBought, _monthsPassed / 12, life().player().age());
}

Tree LifeInsurance::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "type", _type);
    saveVariable(tree, "coverage", _coverage);
    saveVariable(tree, "termPeriod", _termType);
    saveVariable(tree, "ageBought", _ageBought);
    saveVariable(tree, "index", _index);
    saveVariable(tree, "monthsPassed", _monthsPassed);
    saveVariable(tree, "isFullyPaid", _isFullyPaid);
    saveVariable(tree, "premiumCost", _premiumCost);
    return tree;
}

void LifeInsurance::load(const Tree& tree)
{
    // The premium is read last, since without a saved one it is worked out from the type, cover,
    // term and age read before it.
    _type = loadVariable(tree, "type", _type);
    _coverage = loadVariable(tree, "coverage", _coverage);
    _termType = loadVariable(tree, "termPeriod", _termType);
    _ageBought = loadVariable(tree, "ageBought", _ageBought);
    _index = loadVariable(tree, "index", _index);
    _monthsPassed = loadVariable(tree, "monthsPassed", _monthsPassed);
    _isFullyPaid = loadVariable(tree, "isFullyPaid", _isFullyPaid);
    // Older saves don't tell the premium.
    _premiumCost = hasVariable(tree, "premiumCost") ? loadVariable(tree, "premiumCost", _premiumCost)
                                                    : getPremiumCost(_type, _coverage, _termType, _ageBought);
}
