#include "flows/life/LifeFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/life/CarFlow.h"
#include "flows/life/HousingFlow.h"

void registerLifeFlows()
{
    PageRegistry::add("CarFlow", [](int) { return std::make_shared<CarFlow>(); });
    PageRegistry::add("HousingFlow", [](int) { return std::make_shared<HousingFlow>(); });
}
