#include "life/money/insurance/CriticalIllness.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/PremiumTable.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"

namespace {

PremiumTable earlyPremiums;
PremiumTable latePremiums;

struct Source {
    const char* table;
    PremiumTable& premiums;
    int term;
};

const Source SOURCES[]{
    {"CIEarlyPremiums15Years", earlyPremiums, CriticalIllness::TERM_15_YEARS},
    {"CIEarlyPremiums20Years", earlyPremiums, CriticalIllness::TERM_20_YEARS},
    {"CIEarlyPremiumsUntil75", earlyPremiums, CriticalIllness::TERM_UNTIL_75},
    {"CILatePremiums10Years", latePremiums, CriticalIllness::TERM_10_YEARS},
    {"CILatePremiums20Years", latePremiums, CriticalIllness::TERM_20_YEARS},
    {"CILatePremiumsUntil99", latePremiums, CriticalIllness::TERM_UNTIL_99},
};

const PremiumTable& premiumsFor(int type)
{
    return type == CriticalIllness::TYPE_EARLY ? earlyPremiums : latePremiums;
}

const char* expenseId(int type)
{
    return type == CriticalIllness::TYPE_EARLY ? RecurringExpense::ID_EARLY_CRITICAL_ILLNESS
                                               : RecurringExpense::ID_LATE_CRITICAL_ILLNESS;
}

// 0 for a term that is never priced anew.
int yearsUntilRenewal(int term)
{
    switch (term) {
    case CriticalIllness::TERM_10_YEARS: return 10;
    case CriticalIllness::TERM_15_YEARS: return 15;
    case CriticalIllness::TERM_20_YEARS: return 20;
    default: return 0;
    }
}

}

void CriticalIllness::parseLoadedData(const std::string& table, const std::string& text)
{
    for (const Source& source : SOURCES) {
        if (table == source.table)
            source.premiums.read(source.term, text);
    }
}

std::vector<int> CriticalIllness::getAllCoverages()
{
    return PremiumTable::coverages();
}

std::vector<int> CriticalIllness::getTerms(int type)
{
    std::vector<int> terms;
    for (const Source& source : SOURCES) {
        if (&source.premiums == &premiumsFor(type))
            terms.push_back(source.term);
    }
    return terms;
}

int CriticalIllness::getPremiumCost(int type, int coverage, int term, int age)
{
    return premiumsFor(type).premium(term, coverage, age);
}

CriticalIllness::CriticalIllness(int type, int coverage, int term)
    : _type(type)
    , _coverage(coverage)
    , _termType(term)
    , _ageBought(life().player().age())
    , _premiumCost(getPremiumCost(type, coverage, term, _ageBought))
{
    budget();
}

// It is paid once a year, and planned for every month.
void CriticalIllness::budget() const
{
    life().lifestyle().setExpense(expenseId(_type), clampToInt(std::ceil(_premiumCost / 12.0)));
}

void CriticalIllness::endOfMonth()
{
    ++_monthsPassed;
    if (_monthsPassed % 12 != 0)
        return;
    const std::string title
        = ExpenseTitle::getTitle(_type == TYPE_EARLY ? ExpenseTitle::EARLY_CRITICAL_ILLNESS_INSURANCE
                                                     : ExpenseTitle::LATE_CRITICAL_ILLNESS_INSURANCE);
    life().account().addExpense({today(), title, _premiumCost}, Expense::FORCED);

    const int years = yearsUntilRenewal(_termType);
    if (years > 0 && _monthsPassed / 12 % years == 0)
        renew();
    budget(); // lives of before haven't heard of the last renewal
}

void CriticalIllness::renew()
{
    const int premium = getPremiumCost(_type, _coverage, _termType, life().player().age());
    if (premium <= _premiumCost)
        return;
    _premiumCost = premium;
    life().gameTimeline().addNextEvent(CommonEvents::ID_CRITICAL_ILLNESS_UPDATE_NOTICE);
}

void CriticalIllness::terminate()
{
    life().lifestyle().removeExpense(expenseId(_type));
}

Tree CriticalIllness::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "type", _type);
    saveVariable(tree, "coverage", _coverage);
    saveVariable(tree, "termPeriod", _termType);
    saveVariable(tree, "ageBought", _ageBought);
    saveVariable(tree, "monthsPassed", _monthsPassed);
    saveVariable(tree, "premiumCost", _premiumCost);
    return tree;
}

void CriticalIllness::load(const Tree& tree)
{
    _type = loadVariable(tree, "type", _type);
    _coverage = loadVariable(tree, "coverage", _coverage);
    _termType = loadVariable(tree, "termPeriod", _termType);
    _ageBought = loadVariable(tree, "ageBought", _ageBought);
    _monthsPassed = loadVariable(tree, "monthsPassed", _monthsPassed);
    // Older saves don't tell the premium.
    _premiumCost = hasVariable(tree, "premiumCost") ? loadVariable(tree, "premiumCost", _premiumCost)
                                                    : getPremiumCost(_type, _coverage, _termType, _ageBought);
}
