#include "life/money/home/HomePurchase.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "life/person/LifeCards.h"
#include "life/story/ShareRewards.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"

namespace {

// What a bank reckons with before anybody has chosen a rate.
constexpr double INDICATIVE_RATE = 0.035;

int playersPart(int amount)
{
    return clampToInt(std::ceil(double(amount) / payers()));
}

int percentOf(int percent, int amount)
{
    return wholeDollars(percent / 100.0 * amount);
}

}

HomePurchase::HomePurchase(Prices prices)
    : _prices(prices)
    , _householdItems(prices)
{
}

std::string HomePurchase::checkEligibility(int houseType)
{
    switch (life().houses().checkEligibility(houseType)) {
    case Houses::ERROR_ALREADY_OWN_HOUSE: return Warnings::getWarningMessage(Warnings::ID_ALREADY_OWN_HOUSE);
    case Houses::ERROR_ALREADY_OWN_HDB: return Warnings::getWarningMessage(Warnings::ID_ALREADY_OWN_HDB);
    case Houses::ERROR_NOT_35_OR_MARRIED: return Warnings::getWarningMessage(Warnings::ID_NOT_35_OR_MARRIED);
    case Houses::ERROR_ABOVE_INCOME_CEILING: return Warnings::getWarningMessage(Warnings::ID_ABOVE_INCOME_CEILING);
    default: return {};
    }
}

bool HomePurchase::chooseHome(int houseType)
{
    _houseType = houseType;
    _houseValue = House::getHouseValue(houseType, _prices);
    setLoanYears(_loanYears);
    return setLoanPercentage(_loanPercentage);
}

int HomePurchase::maxLoanPercentage() const
{
    return maxLoanYears() > 0 ? MAX_LOAN_PERCENTAGE : 0;
}

int HomePurchase::maxLoanYears() const
{
    const int years = HousingLoan::getMaxLoanPeriod(_houseType);
    return years < HousingLoan::MIN_LOAN_PERIOD ? 0 : years;
}

bool HomePurchase::setLoanPercentage(int percent)
{
    percent = std::clamp(percent, 0, maxLoanPercentage());
    const double loan = percent / 100.0 * _houseValue;
    const bool isEnough = percent == 0 || loan > House::MIN_LOAN_AMOUNT;
    const int before = _loanPercentage;
    const int least = wholeDollars(double(House::MIN_LOAN_AMOUNT) / _houseValue * 100);
    _loanPercentage = isEnough ? percent : least;
    _loanAmount = isEnough ? wholeDollars(loan) : House::MIN_LOAN_AMOUNT;
    updateInstallment(INDICATIVE_RATE);
    return !isEnough && before != least;
}

void HomePurchase::setLoanYears(int years)
{
    _loanYears = std::min(std::max(years, HousingLoan::MIN_LOAN_PERIOD), maxLoanYears());
    updateInstallment(INDICATIVE_RATE);
}

void HomePurchase::updateInstallment(double yearlyRate)
{
    _installment = clampToInt(std::ceil(HousingLoan::calculateInstallment(_loanAmount, _loanYears * 12, yearlyRate)));
}

std::string HomePurchase::checkLoan() const
{
    if (!hasHome())
        return Warnings::getWarningMessage(Warnings::ID_CHOOSE_ONE);
    if (double(downPayment()) / payers() > life().account().cashSavingsCpfOA())
        return Warnings::getWarningMessage(Warnings::ID_HOUSING_NOT_ENOUGH_CASH_CPF_FOR_DOWNPAYMENT);
    if (_loanAmount > 0 && life().loans().willDebtServicingRatioExceed(_installment / payers()))
        return Warnings::getWarningMessage(Warnings::ID_DEBT_SERVICING_RATIO_EXCEEDED);
    return {};
}

int HomePurchase::renovationCost() const
{
    const House::RenovationRange range = House::getRenovationCostRange(_houseType, _prices);
    return std::clamp(_renovationCost.value_or(range.preset), range.min, range.max);
}

std::vector<Cost> HomePurchase::oneTimeCosts() const
{
    std::vector<Cost> costs;
    for (const std::string& key : House::getOneTimeCosts()) {
        const int amount = key == House::DOWN_PAYMENT ? downPayment()
            : key == House::RENOVATIONS               ? renovationCost()
            : key == House::HOUSEHOLD_ITEMS           ? _householdItems.total()
            : key == House::HOUSING_GRANT             ? -grant()
                                                      : House::getCost(_houseType, key, _loanAmount, _prices);
        if (amount != 0)
            costs.push_back({key, amount});
    }
    return costs;
}

std::vector<Cost> HomePurchase::monthlyCosts() const
{
    std::vector<Cost> costs;
    for (const std::string& key : House::getMonthlyCosts()) {
        const int amount = key == House::MONTHLY_MORTGAGE ? _installment : House::getCost(_houseType, key, 0, _prices);
        if (amount != 0)
            costs.push_back({key, amount});
    }
    return costs;
}

int HomePurchase::grant() const
{
    return life().houses().getGrantAmount(_houseType);
}

int HomePurchase::otherCosts() const
{
    return Cost::total(oneTimeCosts()) - downPayment() + grant();
}

void HomePurchase::setInterestRateType(const std::string& type)
{
    _interestRateType = type;
    updateInstallment(quotedRate() / 100);
}

double HomePurchase::quotedRate() const
{
    if (_prices == Prices::TODAY)
        return life().loans().siborRate() * 100; // the loan will start with it
    return _interestRateType == HousingLoan::INTEREST_RATE_TYPE_FIXED ? 1.8 : 1.5;
}

int HomePurchase::minCashPercentage() const
{
    return clampToInt(std::ceil(double(House::MIN_CASH_PERCENTAGE_PAYMENT) * _houseValue / downPayment()));
}

bool HomePurchase::setDownPaymentCashPercentage(int percent)
{
    _cashPercentage = std::clamp(percent, minCashPercentage(), 100);
    _splitDownPayment = downPayment();
    return percent >= minCashPercentage();
}

int HomePurchase::downPaymentCashPercentage() const
{
    if (_splitDownPayment == downPayment())
        return _cashPercentage;
    const double cash = percentOf(_cashPercentage, _splitDownPayment);
    return std::clamp(clampToInt(std::ceil(cash / downPayment() * 100)), minCashPercentage(), 100);
}

int HomePurchase::downPaymentCash() const
{
    return percentOf(downPaymentCashPercentage(), downPayment());
}

int HomePurchase::installmentCash() const
{
    return roundHalfUp(_installment * _installmentCashPercentage / 100.0);
}

std::string HomePurchase::checkCpf() const
{
    return double(downPaymentCpf()) / payers() > life().account().cpfOA()
        ? Warnings::getWarningMessage(Warnings::ID_HOUSING_NOT_ENOUGH_CPF_FOR_DOWNPAYMENT)
        : std::string{};
}

std::string HomePurchase::checkMoney() const
{
    return double(cashToPay()) / payers() > life().account().cashSavings()
        ? Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY)
        : std::string{};
}

House& HomePurchase::buy(bool isShared)
{
    const int grant = this->grant();
    const int others = otherCosts();
    House& house = life().houses().buyHouse(_houseType, downPaymentCpf());
    // The grant comes first: it may be what pays the CPF part.
    if (grant > 0)
        life().houses().takeGrant(grant);
    if (_loanAmount > 0) {
        const double cpfShare = 1 - _installmentCashPercentage / 100.0;
        life().loans().addHousingLoan(house.index(), _loanAmount, _loanYears * 12, _interestRateType, cpfShare);
    }
    const int standard = House::getCost(_houseType, House::RENOVATIONS);
    const int discount = isShared ? standard * ShareRewards::DISCOUNT_RENOVATION / 100 : 0;

    Account& account = life().account();
    const std::string downPaymentTitle = FlowText::getText(FlowText::HOUSING_EXPENSE_TITLE_DOWNPAYMENT);
    const std::string othersTitle = FlowText::getText(FlowText::HOUSING_EXPENSE_TITLE_OTHERS);
    account.addExpense({today(), downPaymentTitle, playersPart(downPaymentCash())}, Expense::FORCED);
    account.useCpfOa(playersPart(downPaymentCpf()));
    account.addExpense({today(), othersTitle, playersPart(others - discount)}, Expense::FORCED);
    life().lifecards().addRecord(LifeCards::ID_HOUSE);
    _householdItems.buy();
    return house;
}
