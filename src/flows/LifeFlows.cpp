#include "flows/LifeFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/car/CarFlow.h"
#include "flows/car/CoeExpiryFlow.h"
#include "flows/car/SellCarFlow.h"
#include "flows/family/KidExpenseFlow.h"
#include "flows/family/KidFlow.h"
#include "flows/family/KidneyTransplantFlow.h"
#include "flows/family/MarriageFlow.h"
#include "flows/family/PetFlow.h"
#include "flows/home/HousingFlow.h"
#include "flows/home/SellHouseFlow.h"

namespace {

void registerKidFlows()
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
}

}

void registerLifeFlows()
{
    PageRegistry::add("CarFlow", [](int) { return std::make_shared<CarFlow>(); });
    PageRegistry::add("CoeExpiryFlow", [](int) { return std::make_shared<CoeExpiryFlow>(); });
    PageRegistry::add("HousingFlow", [](int) { return std::make_shared<HousingFlow>(); });
    registerKidFlows();
    PageRegistry::add("KidneyTransplantFlow", [](int) { return std::make_shared<KidneyTransplantFlow>(); });
    PageRegistry::add("MarriageFlow", [](int) { return std::make_shared<MarriageFlow>(); });
    PageRegistry::add("PetFlow", [](int) { return std::make_shared<PetFlow>(); });
    PageRegistry::add("SellCarFlow", [](int) { return std::make_shared<SellCarFlow>(); });
    PageRegistry::add("SellHouseFlow", [](int) { return std::make_shared<SellHouseFlow>(); });

    PageRegistry::addTool("CarFlow", [] { return std::make_shared<CarFlow>(true); });
    PageRegistry::addTool("HousingFlow", [] { return std::make_shared<HousingFlow>(true); });
    PageRegistry::addTool("MarriageFlow", [] { return std::make_shared<MarriageFlow>(true); });
}
