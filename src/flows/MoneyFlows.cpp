#include "flows/MoneyFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/CashTransferFlow.h"
#include "flows/ProductsFlow.h"
#include "flows/cards/CreditCardApplicationFlow.h"
#include "flows/cards/CreditCardPaymentFlow.h"
#include "flows/cards/CreditCardStatementFlow.h"
#include "flows/insurance/AccidentInsuranceFlow.h"
#include "flows/insurance/IntegratedShieldFlow.h"
#include "flows/insurance/PolicyFlow.h"
#include "flows/loans/TuitionFeeLoanFlow.h"
#include "flows/shares/BuySellStocksFlow.h"
#include "flows/shares/ChooseBrokerageFlow.h"
#include "flows/shares/InvestProjectionsFlow.h"
#include "flows/shares/InvestmentProfileFlow.h"
#include "flows/shares/StockPriceFlow.h"
#include "flows/tax/IncomeTaxFlow.h"
#include "life/money/cards/CreditCard.h"

namespace {

void registerCardFlows()
{
    for (const auto& [name, card] : {std::pair{"Dayline", CreditCard::ID_DAYLINE},
             {"Greenleaf", CreditCard::ID_GREENLEAF}, {"Skyward", CreditCard::ID_SKYWARD}}) {
        PageRegistry::add(name + std::string{"CreditCardApplicationFlow"}, [card = card](int data) {
            return std::make_shared<CreditCardApplicationFlow>(
                card, data == FROM_WALLET ? CreditCardApplicationFlow::WALLET : CreditCardApplicationFlow::STORY);
        });
        PageRegistry::add(name + std::string{"CreditCardPaymentFlow"},
            [card = card](int) { return std::make_shared<CreditCardPaymentFlow>(card); });
    }
    PageRegistry::add(
        "CreditCardStatementFlow", [](int card) { return std::make_shared<CreditCardStatementFlow>(card); });
}

}

void registerMoneyFlows()
{
    PageRegistry::add("AccidentInsuranceFlow", [](int) { return std::make_shared<AccidentInsuranceFlow>(); });
    PageRegistry::add("BuySellStocksFlow", [](int data) -> std::shared_ptr<Flow> {
        if (data == FROM_WALLET)
            return std::make_shared<StockPriceFlow>();
        return std::make_shared<BuySellStocksFlow>();
    });
    PageRegistry::add("CashTransferFlow", [](int) { return std::make_shared<CashTransferFlow>(); });
    PageRegistry::add("ChooseBrokerageFlow", [](int) { return std::make_shared<ChooseBrokerageFlow>(); });
    PageRegistry::add(
        "CriticalIllnessFlow", [](int) { return std::make_shared<PolicyFlow>(Policy::criticalIllness()); });
    registerCardFlows();
    PageRegistry::add("IncomeTaxFlow", [](int) { return std::make_shared<IncomeTaxFlow>(); });
    PageRegistry::add("IntegratedShieldFlow", [](int) { return std::make_shared<IntegratedShieldFlow>(); });
    PageRegistry::add(
        "InvestProductsFlow", [](int) { return std::make_shared<ProductsFlow>(ProductsFlow::INVESTMENTS); });
    PageRegistry::add("InvestProjectionsFlow", [](int) { return std::make_shared<InvestProjectionsFlow>(); });
    PageRegistry::add("InvestmentProfileFlow", [](int) { return std::make_shared<InvestmentProfileFlow>(); });
    PageRegistry::add("LifeInsuranceFlow", [](int) { return std::make_shared<PolicyFlow>(Policy::lifeInsurance()); });
    PageRegistry::add("TuitionFeeLoanFlow", [](int data) {
        return std::make_shared<TuitionFeeLoanFlow>(
            data == FROM_WALLET ? TuitionLoan::CHANGE : TuitionLoan::FIRST_TIME);
    });

    PageRegistry::addTool("BuySellStocksFlow", [] { return std::make_shared<BuySellStocksFlow>(true); });
    PageRegistry::addTool(
        "CriticalIllnessFlow", [] { return std::make_shared<PolicyFlow>(Policy::criticalIllness(), true); });
    PageRegistry::addTool("DaylineCreditCardApplicationFlow", [] {
        return std::make_shared<CreditCardApplicationFlow>(
            CreditCard::ID_DAYLINE, CreditCardApplicationFlow::MONEY_TOOLS);
    });
    PageRegistry::addTool(
        "InsuranceProductsFlow", [] { return std::make_shared<ProductsFlow>(ProductsFlow::INSURANCE, true); });
    PageRegistry::addTool("IntegratedShieldFlow", [] { return std::make_shared<IntegratedShieldFlow>(true); });
    PageRegistry::addTool(
        "InvestProductsFlow", [] { return std::make_shared<ProductsFlow>(ProductsFlow::INVESTMENTS, true); });
    PageRegistry::addTool(
        "LifeInsuranceFlow", [] { return std::make_shared<PolicyFlow>(Policy::lifeInsurance(), true); });
    PageRegistry::addTool(
        "TuitionFeeLoanFlow", [] { return std::make_shared<TuitionFeeLoanFlow>(TuitionLoan::CALCULATOR); });
}
