#include "flows/Flows.h"

#include "events/pages/PageRegistry.h"
#include "flows/CashTransferFlow.h"
#include "flows/ProductsFlow.h"
#include "flows/car/CarFlow.h"
#include "flows/car/CoeExpiryFlow.h"
#include "flows/car/SellCarFlow.h"
#include "flows/cards/CreditCardApplicationFlow.h"
#include "flows/cards/CreditCardPaymentFlow.h"
#include "flows/cards/CreditCardStatementFlow.h"
#include "flows/family/KidExpenseFlow.h"
#include "flows/family/KidFlow.h"
#include "flows/family/KidneyTransplantFlow.h"
#include "flows/family/MarriageFlow.h"
#include "flows/family/PetFlow.h"
#include "flows/home/HousingFlow.h"
#include "flows/home/SellHouseFlow.h"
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

template <class Decision>
void add(const std::string& name)
{
    PageRegistry::add(name, [](int) { return std::make_shared<Decision>(); });
}

template <class Decision>
void addTool(const std::string& name)
{
    PageRegistry::addTool(name, [] { return std::make_shared<Decision>(true); });
}

void addCards()
{
    for (const auto& [name, card] : {std::pair{"Dayline", CreditCard::ID_DAYLINE},
             {"Greenleaf", CreditCard::ID_GREENLEAF}, {"Skyward", CreditCard::ID_SKYWARD}}) {
        PageRegistry::add(name + std::string{"CreditCardApplicationFlow"},
            [card = card](int) { return std::make_shared<CreditCardApplicationFlow>(card); });
        PageRegistry::add(name + std::string{"CreditCardPaymentFlow"},
            [card = card](int) { return std::make_shared<CreditCardPaymentFlow>(card); });
    }
    PageRegistry::add(
        "CreditCardStatementFlow", [](int card) { return std::make_shared<CreditCardStatementFlow>(card); });
    PageRegistry::addTool("DaylineCreditCardApplicationFlow",
        [] { return std::make_shared<CreditCardApplicationFlow>(CreditCard::ID_DAYLINE, true); });
}

void addFamily()
{
    using enum KidDecisions::Preparation;
    using enum KidDecisions::Upkeep;
    PageRegistry::add("KidFlow", [](int step) { return std::make_shared<KidFlow>(step); });
    for (const auto& [name, preparation] :
        {std::pair{"KidPregnancyCostsFlow", PREGNANCY_PACKAGE}, {"KidMaternityClothesFlow", MATERNITY_CLOTHES},
            {"KidNurseryDecoratingFlow", NURSERY}, {"KidDeliveryFlow", DELIVERY}})
        PageRegistry::add(
            name, [preparation = preparation](int) { return std::make_shared<KidExpenseFlow>(preparation); });
    for (const auto& [name, upkeep] :
        {std::pair{"KidNecessitiesFlow", NECESSITIES}, {"KidEnrichmentActivitiesFlow", ENRICHMENT},
            {"KidPreschoolFlow", PRESCHOOL}, {"KidPrimarySchoolFlow", PRIMARY_SCHOOL}})
        PageRegistry::add(name, [upkeep = upkeep](int kid) { return std::make_shared<KidExpenseFlow>(upkeep, kid); });
    add<KidneyTransplantFlow>("KidneyTransplantFlow");
    add<MarriageFlow>("MarriageFlow");
    addTool<MarriageFlow>("MarriageFlow");
    add<PetFlow>("PetFlow");
}

void addInsurances()
{
    add<AccidentInsuranceFlow>("AccidentInsuranceFlow");
    add<IntegratedShieldFlow>("IntegratedShieldFlow");
    addTool<IntegratedShieldFlow>("IntegratedShieldFlow");
    for (const auto& [name, policy] :
        {std::pair{"CriticalIllnessFlow", &Policy::criticalIllness}, {"LifeInsuranceFlow", &Policy::lifeInsurance}}) {
        PageRegistry::add(name, [policy = policy](int) { return std::make_shared<PolicyFlow>(policy()); });
        PageRegistry::addTool(name, [policy = policy] { return std::make_shared<PolicyFlow>(policy(), true); });
    }
    PageRegistry::addTool(
        "InsuranceProductsFlow", [] { return std::make_shared<ProductsFlow>(ProductsFlow::INSURANCE, true); });
}

void addInvestments()
{
    PageRegistry::add("BuySellStocksFlow", [](int data) -> std::shared_ptr<Flow> {
        if (data == FROM_WALLET)
            return std::make_shared<StockPriceFlow>();
        return std::make_shared<BuySellStocksFlow>();
    });
    addTool<BuySellStocksFlow>("BuySellStocksFlow");
    add<ChooseBrokerageFlow>("ChooseBrokerageFlow");
    PageRegistry::add(
        "InvestProductsFlow", [](int) { return std::make_shared<ProductsFlow>(ProductsFlow::INVESTMENTS); });
    PageRegistry::addTool(
        "InvestProductsFlow", [] { return std::make_shared<ProductsFlow>(ProductsFlow::INVESTMENTS, true); });
    add<InvestProjectionsFlow>("InvestProjectionsFlow");
    add<InvestmentProfileFlow>("InvestmentProfileFlow");
}

}

void registerFlows()
{
    add<CarFlow>("CarFlow");
    addTool<CarFlow>("CarFlow");
    add<CoeExpiryFlow>("CoeExpiryFlow");
    add<SellCarFlow>("SellCarFlow");

    add<HousingFlow>("HousingFlow");
    addTool<HousingFlow>("HousingFlow");
    add<SellHouseFlow>("SellHouseFlow");

    add<CashTransferFlow>("CashTransferFlow");
    add<IncomeTaxFlow>("IncomeTaxFlow");
    PageRegistry::add("TuitionFeeLoanFlow", [](int data) {
        return std::make_shared<TuitionFeeLoanFlow>(
            data == FROM_WALLET ? TuitionLoan::CHANGE : TuitionLoan::FIRST_TIME);
    });
    PageRegistry::addTool(
        "TuitionFeeLoanFlow", [] { return std::make_shared<TuitionFeeLoanFlow>(TuitionLoan::CALCULATOR); });

    addCards();
    addFamily();
    addInsurances();
    addInvestments();
}
