#include "wallet/AccountEntry.h"

#include "base/Utils.h"
#include "flows/CashTransferFlow.h"
#include "flows/Flows.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/CarLoan.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/HousingLoan.h"
#include "life/money/insurance/CriticalIllness.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/insurance/IntegratedShield.h"
#include "life/money/insurance/LifeInsurance.h"
#include "life/money/loans/CollegeLoan.h"
#include "life/money/loans/Loans.h"
#include "life/money/shares/Investment.h"
#include "life/money/shares/Stocks.h"
#include "life/story/EventViewData.h"
#include "life/story/Textures.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/FlowText.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"
#include "wallet/InsuranceMenu.h"
#include "wallet/StoryPages.h"
#include "wallet/Wallet.h"

namespace {

using Parts = std::vector<AccountEntry::Part>;

// Whatever the player does not have yet has a title that says so.
std::string titleOf(const char* id, bool isHeld = true)
{
    return MiscText::getIndexedText(id, isHeld ? 0 : 1);
}

// --- Cash and savings

AccountEntry::Action transfer(bool isWithdrawal)
{
    return {MiscText::getText(isWithdrawal ? MiscText::WALLET_WITHDRAW : MiscText::WALLET_DEPOSIT),
        isWithdrawal ? Textures::BTN_ACCOUNTS_RED : Textures::BTN_ACCOUNTS_GREEN,
        [isWithdrawal](Wallet& wallet) { wallet.open(*std::make_shared<CashTransferFlow>(isWithdrawal)); }};
}

AccountEntry cash()
{
    return {titleOf(MiscText::WALLET_CASH), life().account().cash(),
        {{MiscText::getText(MiscText::WALLET_FROM_SAVINGS), "", {transfer(true)}}}};
}

// The first pay is not out yet: nothing is put aside regularly.
bool isFirstMonth()
{
    return today() < life().GAME_START_DATE_OBJECT().plusMonths(1);
}

AccountEntry savings()
{
    const Account& account = life().account();
    AccountEntry::Part regular{"", "", {transfer(false)}};
    if (!isFirstMonth()) {
        regular.title = MiscText::getText(MiscText::WALLET_REGULAR_SAVINGS, dollars(account.regularSavings()));
        regular.actions.push_back({MiscText::getText(MiscText::WALLET_EDIT), Textures::BTN_ACCOUNTS,
            [](Wallet& wallet) { wallet.open(makeStoryPage("SetRegularSavingsAmountDialog", FROM_WALLET)); }});
    }
    return {titleOf(MiscText::WALLET_SAVINGS), account.savings(), {regular}};
}

AccountEntry cpf()
{
    const Account& account = life().account();
    return {titleOf(MiscText::WALLET_CPF), account.cpf(),
        {{Texts::CPF_ORDINARY_ACCOUNT, dollars(account.cpfOA())},
            {Texts::CPF_SPECIAL_ACCOUNT, dollars(account.cpfSA())},
            {Texts::CPF_MEDISAVE_ACCOUNT, dollars(account.cpfMA())}}};
}

// --- Insurance

std::string yearly(int premium)
{
    return FlowText::getText(FlowText::AMOUNT_YEARLY_SHORT, dollars(premium));
}

// What a plan costs stands behind its name, as long as it is paid for.
AccountEntry::Part plan(
    const std::string& name, const std::string& premium, const std::string& askedAs, std::function<void()> terminate)
{
    const auto cancel = [askedAs, terminate = std::move(terminate)](Wallet& wallet) {
        wallet.ask(MiscText::getText(MiscText::POPUP_CANCEL_YOUR, askedAs), terminate);
    };
    return {premium.empty() ? name : name + " (" + premium + ")", "",
        {{MiscText::getText(MiscText::WALLET_CANCEL), Textures::BTN_ACCOUNTS_RED, cancel}}};
}

AccountEntry::Part lifePlan(const LifeInsurance& insurance)
{
    const int type = insurance.type(), index = insurance.index();
    const bool isWhole = type == LifeInsurance::TYPE_WHOLE;
    const std::string name
        = ExpenseTitle::getTitle(isWhole ? ExpenseTitle::LIFE_INSURANCE_WHOLE : ExpenseTitle::LIFE_INSURANCE_TERM) + ' '
        + std::to_string(index);
    AccountEntry::Part part = plan(name, insurance.isFullyPaid() ? "" : yearly(insurance.premiumCost()), name,
        [type, index] { life().insurance().terminateLifeInsurance(type, index); });
    if (isWhole)
        part.amount = dollars(insurance.getSurrenderValue());
    return part;
}

AccountEntry insurance()
{
    const Insurance& insurance = life().insurance();
    Parts plans;
    const auto add = [&](const char* title, const std::string& premium, const char* product,
                         std::function<void()> terminate) {
        plans.push_back(plan(ExpenseTitle::getTitle(title), premium, MiscText::getText(product), std::move(terminate)));
    };
    if (const RecurringExpense* accident = life().lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE))
        add(ExpenseTitle::PERSONAL_ACCIDENT_INSURANCE,
            FlowText::getText(FlowText::AMOUNT_MONTHLY_SHORT, dollars(accident->amount())),
            MiscText::WALLET_ACCIDENT_INSURANCE,
            [] { life().lifestyle().removeExpense(RecurringExpense::ID_ACCIDENT_INSURANCE); });
    if (const IntegratedShield* shield = insurance.integratedShield())
        add(ExpenseTitle::INTEGRATED_SHIELD_INSURANCE, yearly(shield->premiumCost()),
            MiscText::WALLET_INTEGRATED_SHIELD, [] { life().insurance().terminateIntegratedShield(); });
    if (const CriticalIllness* illness = insurance.criticalIllness())
        add(illness->type() == CriticalIllness::TYPE_EARLY ? ExpenseTitle::EARLY_CRITICAL_ILLNESS_INSURANCE
                                                           : ExpenseTitle::LATE_CRITICAL_ILLNESS_INSURANCE,
            yearly(illness->premiumCost()), MiscText::WALLET_CRITICAL_ILLNESS,
            [] { life().insurance().terminateCriticalIllness(); });
    for (const auto* kind : {&insurance.lifeInsuranceWholePlans(), &insurance.lifeInsuranceTermPlans()}) {
        for (const auto& one : *kind)
            plans.push_back(lifePlan(*one));
    }
    std::string title = titleOf(MiscText::WALLET_INSURANCE, !plans.empty());
    if (!plans.empty()) // most of them are worth nothing until they are needed
        title += " (" + std::to_string(plans.size()) + ")";
    plans.push_back({MiscText::getText(MiscText::WALLET_NEW_PLAN), "",
        {{MiscText::getText(MiscText::WALLET_BUY), Textures::BTN_ACCOUNTS_GREEN,
            [](Wallet& wallet) { wallet.open(*std::make_shared<InsuranceMenu>(wallet)); }}}});
    return {title, insurance.getTotalSurrenderValue(), plans, insurance.isActive()};
}

// --- Shares and loans

// Whoever trades for the first time hears of the accounts that it takes.
void tradeShares(Wallet& wallet)
{
    const auto pages = std::make_shared<EventViewData>(0, 0);
    if (!life().stocks().isTutorialShown())
        pages->addFlow("ChooseBrokerageFlow");
    life().stocks().setIsTutorialShown(true);
    pages->addFlow("BuySellStocksFlow");
    wallet.leaveFor(pages);
}

AccountEntry investment()
{
    Stocks& stocks = life().stocks();
    return {titleOf(MiscText::WALLET_INVESTMENTS), stocks.getTotalValue(),
        {{Texts::STOCKS, dollars(stocks.getTotalValue()),
            {{MiscText::getText(MiscText::WALLET_BUY_SELL), Textures::BTN_ACCOUNTS, tradeShares}}}},
        life().investment().isActive()};
}

AccountEntry loans()
{
    Loans& loans = life().loans();
    if (!loans.hasLoans())
        return {titleOf(MiscText::WALLET_LOANS, false)};
    Parts owed;
    if (loans.collegeLoan().isActive())
        owed.push_back({Texts::COLLEGE_LOAN, dollars(loans.collegeLoan().currentPrincipal()),
            {{MiscText::getText(MiscText::WALLET_EDIT), Textures::BTN_ACCOUNTS,
                [](Wallet& wallet) { wallet.open(makeStoryPage("TuitionFeeLoanFlow", FROM_WALLET)); }}}});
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
    case CASH: return cash();
    case SAVINGS: return savings();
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
