#include "life/money/cards/CreditCard.h"

#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/cards/CreditCards.h"
#include "life/person/Career.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/story/Textures.h"
#include "life/tables/SystemData.h"
#include "life/words/ExpenseTitle.h"

namespace {

constexpr int MIN_REPAYMENT = 50;
constexpr int LATE_PAYMENT_CHARGE = 55;
constexpr int MONTHS_BETWEEN_FEES = 12;
constexpr int DISCOUNT = 5;

struct Face {
    const char* texture;
    const char* billEvent;
    std::vector<std::string> discounts; // the categories that have one
};

const Face* faceOf(int id)
{
    static const Face FACES[] = {
        {Textures::CARD_DAILY, CommonEvents::ID_DAYLINE_CREDIT_CARD_BILL,
            {Expense::CATEGORY_DINING, Expense::CATEGORY_TRANSPORT}},
        {Textures::CARD_LIFESTYLE, CommonEvents::ID_GREENLEAF_CREDIT_CARD_BILL,
            {Expense::CATEGORY_DINING, Expense::CATEGORY_SHOPPING}},
        {Textures::CARD_TRAVEL, CommonEvents::ID_SKYWARD_CREDIT_CARD_BILL,
            {Expense::CATEGORY_DINING, Expense::CATEGORY_TRAVEL}},
    };
    return CreditCard::ID_DAYLINE <= id && id <= CreditCard::ID_SKYWARD ? &FACES[id] : nullptr;
}

Cell termOf(int id, const char* column)
{
    return SystemData::getPropertyById(SystemData::CREDIT_CARDS, id, column);
}

int monthlyRate(int id)
{
    return termOf(id, SystemData::COL_INTEREST).integer();
}
}

bool CreditCard::isAvailable()
{
    return today() >= APPLICATION_AVAILABLE_DATE();
}

Date CreditCard::APPLICATION_AVAILABLE_DATE()
{
    return {life().GAME_START_YEAR(), life().GAME_START_MONTH() + 4, 1};
}

std::string CreditCard::getName(int id)
{
    return termOf(id, SystemData::COL_NAME).text();
}

int CreditCard::getAnnualIncomeRequirement(int id)
{
    return termOf(id, SystemData::COL_ANNUAL_INCOME_REQUIREMENT).integer();
}

double CreditCard::getAnnualFee(int id)
{
    return termOf(id, SystemData::COL_ANNUAL_FEE).number();
}
int CreditCard::getAnnualFeeWaiver(int id)
{
    return termOf(id, SystemData::COL_ANNUAL_FEE_WAIVER).integer();
}

int CreditCard::getCreditLimit(int id)
{
    return termOf(id, SystemData::COL_CREDIT_CARD_LIMIT).integer() * life().career().salary();
}

int CreditCard::getMinRepayment(int id, int balance)
{
    return faceOf(id) ? std::max(MIN_REPAYMENT, wholeDollars(balance / 100.0 * 3)) : 0;
}

int CreditCard::getLatePaymentCharge(int id, int balance)
{
    return faceOf(id) && balance > MIN_REPAYMENT ? LATE_PAYMENT_CHARGE : 0;
}

int CreditCard::getLatePaymentCharge(int id, int balance, int paid)
{
    return paid < getMinRepayment(id, balance) ? getLatePaymentCharge(id, balance) : 0;
}

int CreditCard::getInterest(int id, int balance)
{
    return roundHalfUp(balance / 100.0 * monthlyRate(id));
}

int CreditCard::getDiscount(int id, const std::string& category)
{
    const Face* face = faceOf(id);
    return face && std::count(face->discounts.begin(), face->discounts.end(), category) ? DISCOUNT : 0;
}

std::string CreditCard::getTextureName(int id)
{
    return faceOf(id) ? faceOf(id)->texture : "";
}
std::string CreditCard::getTextBenefits(int id)
{
    return termOf(id, SystemData::COL_BENEFITS).text();
}
std::string CreditCard::getTextFeedback(int id)
{
    return termOf(id, SystemData::COL_FEEDBACK).text();
}

std::string CreditCard::getTextDetails(int id)
{
    if (!faceOf(id))
        return "";
    return dollars(getAnnualIncomeRequirement(id)) + " p.a.\n" + Utils::getNumberWithCommas(getAnnualFee(id), 2, "$")
        + " (" + life().creditCards().creditCards().at(id).whenFeeIsDue() + ")\n" + std::to_string(12 * monthlyRate(id))
        + "% p.a.";
}

CreditCard::CreditCard(int id)
    : _id(id)
{
}

std::string CreditCard::apply()
{
    if (life().player().annualSalary() < getAnnualIncomeRequirement(_id))
        return ERR_INCOME_REQUIREMENT_NOT_MET;
    _isActive = true;
    _nextAnnualFee = _isFirstTimer[_id] ? getAnnualFeeWaiver(_id) : 0;
    if (_nextAnnualFee == 0)
        checkAnnualFee();
    return "";
}

void CreditCard::cancel()
{
    if (_outstanding > 0) {
        payBill(_outstanding);
        afterPayment(); // who takes the card again begins with an empty statement
    }
    _isActive = false;
}

bool CreditCard::useCard(const Expense& expense, bool force)
{
    if (expense.amount() <= 0)
        return true;
    Expense charge = expense;
    charge.applyDiscount(getDiscount(_id, charge.category()));
    if (!force && _outstanding + charge.amount() > getCreditLimit(_id))
        return false;
    _outstanding += charge.amount();
    _charges.push_back(HistoryRecord::createExpenseRecord(charge));
    return true;
}

void CreditCard::payBill(int amount)
{
    _outstanding -= amount;
    _paidCurrentMonth += amount;
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::CREDIT_CARD_BILL, getName(_id));
    life().account().addExpense({today(), title, amount}, Expense::FORCED);
}

bool CreditCard::endMonth(bool skip)
{
    checkAnnualFee();
    if (_outstanding <= 0)
        return false;

    if (life().creditCards().isToPayManually() && !skip) {
        life().gameTimeline().addGameEventToday(faceOf(_id)->billEvent);
        return true;
    }
    payBill(std::clamp(life().account().cashSavings(), 0, _outstanding));
    afterPayment();
    return false;
}

void CreditCard::checkAnnualFee()
{
    if (!_isActive)
        return;
    _isFirstTimer[_id] = false; // given back before that, the card was never taken
    if (--_nextAnnualFee > 0)
        return;
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::CREDIT_CARD_ANNUAL_FEE, getName(_id));
    useCard({today(), title, wholeDollars(getAnnualFee(_id))});
    _nextAnnualFee = MONTHS_BETWEEN_FEES;
}

std::string CreditCard::whenFeeIsDue() const
{
    const int years = getAnnualFeeWaiver(_id) / 12;
    if (_isFirstTimer[_id])
        return (years == 1 ? "1st yr" : "first " + std::to_string(years) + " yrs") + " waived";
    if (!_isActive)
        return "due at once";
    return "due in " + std::to_string(_nextAnnualFee) + (_nextAnnualFee == 1 ? " month" : " months");
}

void CreditCard::afterPayment()
{
    _charges.clear();
    checkPenalty();
    checkInterest();
    _prevOutstanding = _outstanding;
    _paidCurrentMonth = 0;
}

void CreditCard::checkPenalty()
{
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::LATE_PAYMENT_CHARGE);
    useCard({today(), title, getLatePaymentCharge(_id, _outstanding, _paidCurrentMonth)}, Expense::FORCED);
}

void CreditCard::checkInterest()
{
    if (_outstanding <= 0)
        return;
    const std::string title = ExpenseTitle::getTitle(ExpenseTitle::CREDIT_CARD_INTEREST);
    useCard({today(), title, getInterest(_id, _outstanding)}, Expense::FORCED);
}

int CreditCard::getMinPaymentDue() const
{
    return _outstanding > 0 ? getMinRepayment(_id, _outstanding) : 0;
}

bool CreditCard::askForWaiver()
{
    _nextAnnualFee = MONTHS_BETWEEN_FEES;
    return true;
}

const std::vector<HistoryRecord>& CreditCard::getExpensesForMonth(int, int) const
{
    return _charges;
}

void CreditCard::reset()
{
    load(Tree::object());
}

Tree CreditCard::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "isFirstTimer", _isFirstTimer);
    saveVariable(tree, "nextAnnualFee", _nextAnnualFee);
    saveVariable(tree, "isActive", _isActive);
    saveVariable(tree, "outstanding", _outstanding);
    saveVariable(tree, "paidCurrentMonth", _paidCurrentMonth);
    saveVariable(tree, "prevOutstanding", _prevOutstanding);
    if (!_charges.empty())
        tree["creditCardExpense"] = saveList(_charges, [](const HistoryRecord& charge) { return charge.save(); });
    return tree;
}

void CreditCard::load(const Tree& tree)
{
    // One flag for each card that there is; only the card's own ever changes.
    const std::vector<bool> isFirstTimer = loadVariable(tree, "isFirstTimer", std::vector<bool>{});
    _isFirstTimer.assign(ID_SKYWARD + 1, true);
    std::copy_n(isFirstTimer.begin(), std::min(isFirstTimer.size(), _isFirstTimer.size()), _isFirstTimer.begin());
    _nextAnnualFee = loadVariable(tree, "nextAnnualFee", _nextAnnualFee);
    _isActive = loadVariable(tree, "isActive", _isActive);
    _outstanding = loadVariable(tree, "outstanding", _outstanding);
    _paidCurrentMonth = loadVariable(tree, "paidCurrentMonth", _paidCurrentMonth);
    _prevOutstanding = loadVariable(tree, "prevOutstanding", _prevOutstanding);
    _charges.clear();
    loadList(branch(tree, "creditCardExpense"), [this](const Tree& charge) { _charges.emplace_back().load(charge); });
}
