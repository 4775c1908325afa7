#include "life/money/RecurringExpense.h"

#include "base/Money.h"
#include "base/Text.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/Inflation.h"
#include "life/money/car/Car.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/House.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/tables/TextTable.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/MiscText.h"

#include <set>

namespace {

enum Column { ID, CATEGORY, CARD, DOUBLE, SHARED, MIN, POINT_1, POINT_2, MAX, STEP, DEFAULT, DANGER, INFLATION, TITLE };

constexpr int NO_DANGER = 1000000;

std::map<std::string, TableRow> table;
std::vector<std::string> doubleExpenses;
std::vector<std::string> sharedExpenses;

using Ids = std::set<std::string>;

// Paid by their policies, once a year.
const Ids YEARLY_PREMIUMS{RecurringExpense::ID_INTEGRATED_SHIELD, RecurringExpense::ID_EARLY_CRITICAL_ILLNESS,
    RecurringExpense::ID_LATE_CRITICAL_ILLNESS, RecurringExpense::ID_LIFE_INSURANCE_WHOLE,
    RecurringExpense::ID_LIFE_INSURANCE_TERM};

// Paid by their loans, at the end of the month.
const Ids INSTALLMENTS{RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT, RecurringExpense::ID_CAR_LOAN_INSTALLMENT};

// A working spouse pays half of what home and car cost.
const Ids SPLIT_WITH_SPOUSE{RecurringExpense::ID_HOUSING_LOAN_INSTALLMENT, House::PROPERTY_TAX, House::INSURANCE,
    House::MAINTENANCE_FEE, RecurringExpense::ID_CAR_LOAN_INSTALLMENT, Car::INSURANCE, Car::SERVICING, Car::ROAD_TAX,
    Car::PETROL, Car::PARKING_ERP};

// These were halved when the player chose them.
const Ids SPLIT_FOR_KIDS{RecurringExpense::ID_KIDS_EXPENSE, RecurringExpense::ID_KID_NECESSITIES,
    RecurringExpense::ID_KID_PRESCHOOL, RecurringExpense::ID_KID_PRIMARY, RecurringExpense::ID_KID_ENRICHMENT};

const TableRow* rowOf(const std::string& id)
{
    const auto found = table.find(id);
    return found != table.end() ? &found->second : nullptr;
}

bool isTrue(const TableRow& row, Column column)
{
    return lowerCase(row[column]) == "true";
}

int wholeNumber(const std::string& cell)
{
    return wholeDollars(toNumber(cell));
}

int amountToday(const std::string& id, Column column)
{
    const TableRow* row = rowOf(id);
    if (!row || (*row)[column].empty())
        return 0;
    const int amount = wholeNumber((*row)[column]);
    return isTrue(*row, INFLATION) ? life().inflation().getInflatedAmount(amount, RecurringExpense::getStep(id))
                                   : amount;
}

}

RecurringExpense::RecurringExpense(
    const std::string& id, int amount, int baseYear, const std::optional<std::string>& title)
    : _id(id)
    , _title(title ? title : getTitle(getBaseId(id)))
    , _baseAmount(amount)
    , _baseYear(baseYear)
    , _amount(amount)
{
    if (const TableRow* row = rowOf(getBaseId(id)))
        _category = (*row)[CATEGORY];
}

void RecurringExpense::changeAmount(int amount, int year)
{
    _baseAmount = amount;
    _amount = amount;
    _baseYear = year;
}

void RecurringExpense::pay()
{
    const std::string baseId = getBaseId(_id);
    if (INSTALLMENTS.count(baseId) || YEARLY_PREMIUMS.count(baseId))
        return;

    if (!life().creditCards().hasCreditCard())
        _isUsingCreditCard = false;
    const Expense expense(today(), title(), _amount, category());
    if (!_isUsingCreditCard || !life().creditCards().useCreditCard(expense))
        life().account().addExpense(expense, Expense::FORCED);
}

void RecurringExpense::inflate()
{
    const std::string baseId = getBaseId(_id);
    const TableRow* row = rowOf(baseId);
    if (row && !isTrue(*row, INFLATION))
        return;
    // A fee of $2 lies below its step, and would be nothing.
    _amount = std::max(_baseAmount, life().inflation().getInflatedAmount(_baseAmount, getStep(baseId), _baseYear));
}

int RecurringExpense::getSpecialAmount() const
{
    const bool isSplit = SPLIT_WITH_SPOUSE.count(getBaseId(_id)) && life().player().isMarriedAndSpouseWorking();
    return isSplit ? wholeDollars(std::ceil(_amount / 2.0)) : _amount;
}

bool RecurringExpense::allowCreditCard() const
{
    const TableRow* row = rowOf(getBaseId(_id));
    return !row || !(*row)[CARD].empty();
}

Tree RecurringExpense::save() const
{
    const auto textOrNull = [](const std::optional<std::string>& text) { return text ? Tree(*text) : Tree(); };
    return {
        {"id", _id},
        {"title", textOrNull(_title)},
        {"baseAmount", _baseAmount},
        {"baseYear", _baseYear},
        {"amount", _amount},
        {"category", textOrNull(_category)},
        {"isUsingCreditCard", _isUsingCreditCard},
    };
}

void RecurringExpense::load(const Tree& tree)
{
    _id = loadVariable(tree, "id", _id);
    _title = loadVariable(tree, "title", _title);
    _baseAmount = loadVariable(tree, "baseAmount", _baseAmount);
    _baseYear = loadVariable(tree, "baseYear", _baseYear);
    _amount = loadVariable(tree, "amount", _amount);
    _category = loadVariable(tree, "category", _category);
    _isUsingCreditCard = loadVariable(tree, "isUsingCreditCard", _isUsingCreditCard);
}

void RecurringExpense::parseLoadedData(const std::string&, const std::string& text)
{
    table.clear();
    doubleExpenses.clear();
    sharedExpenses.clear();
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (row[ID].empty())
            continue;
        table.insert_or_assign(row[ID], row);
        if (isTrue(row, DOUBLE))
            doubleExpenses.push_back(row[ID]);
        if (isTrue(row, SHARED))
            sharedExpenses.push_back(row[ID]);
    }
}

int RecurringExpense::getMin(const std::string& id)
{
    return amountToday(id, MIN);
}
int RecurringExpense::getPoint1(const std::string& id)
{
    return amountToday(id, POINT_1);
}
int RecurringExpense::getPoint2(const std::string& id)
{
    return amountToday(id, POINT_2);
}
int RecurringExpense::getMax(const std::string& id)
{
    return amountToday(id, MAX);
}
int RecurringExpense::getDefault(const std::string& id)
{
    return amountToday(id, DEFAULT);
}

int RecurringExpense::getStep(const std::string& id)
{
    const TableRow* row = rowOf(id);
    return row && !(*row)[STEP].empty() ? std::max(1, wholeNumber((*row)[STEP])) : 1;
}

int RecurringExpense::getDangerAmount(const std::string& id)
{
    const int danger = amountToday(id, DANGER);
    return danger ? danger : NO_DANGER;
}

bool RecurringExpense::isDoubleExpense(const std::string& id)
{
    return std::find(doubleExpenses.begin(), doubleExpenses.end(), id) != doubleExpenses.end();
}

std::vector<std::string> RecurringExpense::getDoubleExpenseIds()
{
    return doubleExpenses;
}
std::vector<std::string> RecurringExpense::getSharedExpenseIds()
{
    return sharedExpenses;
}

std::string RecurringExpense::getBaseId(const std::string& id)
{
    return id.substr(0, id.find_last_not_of("0123456789") + 1);
}

std::optional<std::string> RecurringExpense::getTitle(
    const std::string& baseId, const std::string& param0, const std::string& param1)
{
    const TableRow* row = rowOf(baseId);
    if (!row || (*row)[TITLE].empty())
        return {};
    return ExpenseTitle::getTitle((*row)[TITLE], param0, param1);
}

std::string RecurringExpense::getBlurb(const std::string& id)
{
    const std::string baseId = getBaseId(id);
    if (YEARLY_PREMIUMS.count(baseId))
        return MiscText::getText(MiscText::WALLET_YEARLY_PREMIUM);

    const bool isSplit = life().player().isMarriedAndSpouseWorking();
    if (baseId == ID_HOUSING_LOAN_INSTALLMENT)
        return MiscText::getIndexedText(MiscText::WALLET_WITHOUT_CPF, isSplit);
    if (isSplit && (SPLIT_WITH_SPOUSE.count(baseId) || SPLIT_FOR_KIDS.count(baseId)))
        return MiscText::getText(MiscText::WALLET_SPLIT);
    return "";
}
