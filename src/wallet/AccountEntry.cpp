#include "wallet/AccountEntry.h"

#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/AccidentInsurance.h"
#include "life/money/Account.h"
#include "life/money/CarLoan.h"
#include "life/money/CollegeLoan.h"
#include "life/money/CreditCards.h"
#include "life/money/CriticalIllness.h"
#include "life/money/HousingLoan.h"
#include "life/money/Insurance.h"
#include "life/money/Investment.h"
#include "life/money/LifeInsurance.h"
#include "life/money/Lifestyle.h"
#include "life/money/Loans.h"
#include "life/money/RecurringExpense.h"
#include "life/money/Stocks.h"
#include "life/story/Textures.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"

namespace {

using Parts = std::vector<AccountEntry::Part>;

// Whatever the player does not have yet has a title that says so.
std::string titleOf(const char* id, bool isHeld = true)
{
    return MiscText::getIndexedText(id, isHeld ? 0 : 1);
}

AccountEntry cpf()
{
    const Account& account = life().account();
    return {titleOf(MiscText::WALLET_CPF), account.cpf(),
        {{Texts::CPF_ORDINARY_ACCOUNT, dollars(account.cpfOA())},
            {Texts::CPF_SPECIAL_ACCOUNT, dollars(account.cpfSA())},
            {Texts::CPF_MEDISAVE_ACCOUNT, dollars(account.cpfMA())}}};
}

AccountEntry insurance()
{
    const Insurance& insurance = life().insurance();
    Parts plans;
    const auto add = [&](const char* title, const std::string& number = {}) {
        plans.push_back({ExpenseTitle::getTitle(title) + number});
    };
    if (life().lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE))
        add(ExpenseTitle::PERSONAL_ACCIDENT_INSURANCE);
    if (insurance.integratedShield())
        add(ExpenseTitle::INTEGRATED_SHIELD_INSURANCE);
    if (const CriticalIllness* plan = insurance.criticalIllness())
        add(plan->type() == CriticalIllness::TYPE_EARLY ? ExpenseTitle::EARLY_CRITICAL_ILLNESS_INSURANCE
                                                        : ExpenseTitle::LATE_CRITICAL_ILLNESS_INSURANCE);
    for (const auto& plan : insurance.lifeInsuranceWholePlans())
        add(ExpenseTitle::LIFE_INSURANCE_WHOLE, " " + std::to_string(plan->index()));
    for (const auto& plan : insurance.lifeInsuranceTermPlans())
        add(ExpenseTitle::LIFE_INSURANCE_TERM, " " + std::to_string(plan->index()));
    const std::string title = titleOf(MiscText::WALLET_INSURANCE, !plans.empty());
    return {title, insurance.getTotalSurrenderValue(), plans, insurance.isActive()};
}

AccountEntry investment()
{
    Stocks& stocks = life().stocks();
    return {titleOf(MiscText::WALLET_INVESTMENTS), stocks.getTotalValue(),
        {{Texts::STOCKS, dollars(stocks.getStocksValue())}}, life().investment().isActive()};
}

AccountEntry loans()
{
    Loans& loans = life().loans();
    if (!loans.hasLoans())
        return {titleOf(MiscText::WALLET_LOANS, false)};
    Parts owed;
    if (loans.collegeLoan().isActive())
        owed.push_back({Texts::COLLEGE_LOAN, dollars(loans.collegeLoan().currentPrincipal())});
    for (const auto& loan : loans.housingLoans())
        owed.push_back({Texts::HOUSING_LOAN, dollars(loan->currentPrincipal())});
    for (const auto& loan : loans.carLoans())
        owed.push_back({Texts::CAR_LOAN, dollars(loan->loanAmount())});
    return {titleOf(MiscText::WALLET_LOANS), loans.getTotalLoansAmount(), owed};
}

}

AccountEntry AccountEntry::read(Type type)
{
    switch (type) {
    case CASH: return {titleOf(MiscText::WALLET_CASH), life().account().cash()};
    case SAVINGS: return {titleOf(MiscText::WALLET_SAVINGS), life().account().savings()};
    case CPF: return cpf();
    case INSURANCE: return insurance();
    case INVESTMENT: return investment();
    case CREDIT_CARD:
        return {titleOf(MiscText::WALLET_CREDIT_CARDS, CreditCard::isAvailable()),
            life().creditCards().getTotalOutstanding()};
    default: return loans();
    }
}

const char* AccountEntry::icon(Type type)
{
    constexpr const char* ICONS[]{Textures::ICON_ACCOUNTS_CASH, Textures::ICON_ACCOUNTS_SAVINGS,
        Textures::ICON_ACCOUNTS_CPF, Textures::ICON_ACCOUNTS_INSURANCE, Textures::ICON_ACCOUNTS_INVESTMENTS,
        Textures::ICON_ACCOUNTS_CREDIT_CARD, Textures::ICON_ACCOUNTS_LOAN};
    return ICONS[type];
}
