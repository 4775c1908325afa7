#include "flows/money/MoneyFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/money/AccidentInsuranceFlow.h"
#include "flows/money/BuySellStocksFlow.h"
#include "flows/money/CashTransferFlow.h"
#include "flows/money/ChooseBrokerageFlow.h"
#include "flows/money/CreditCardApplicationFlow.h"
#include "flows/money/CreditCardPaymentFlow.h"
#include "flows/money/CreditCardStatementFlow.h"
#include "flows/money/IncomeTaxFlow.h"
#include "flows/money/IntegratedShieldFlow.h"
#include "flows/money/InvestProjectionsFlow.h"
#include "flows/money/InvestmentProfileFlow.h"
#include "flows/money/PolicyFlow.h"
#include "flows/money/ProductsFlow.h"
#include "flows/money/StockPriceFlow.h"
#include "flows/money/TuitionFeeLoanFlow.h"
#include "life/money/CreditCard.h"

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
