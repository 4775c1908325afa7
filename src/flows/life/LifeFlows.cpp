#include "flows/life/LifeFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/life/CarFlow.h"

void registerLifeFlows()
{
    PageRegistry::add("CarFlow", [](int) { return std::make_shared<CarFlow>(); });
}
