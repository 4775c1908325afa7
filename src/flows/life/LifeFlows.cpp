#include "flows/life/LifeFlows.h"

#include "events/pages/PageRegistry.h"

void registerLifeFlows()
{
    //     PageRegistry::add("KidFlow", [](int step) { return std::make_shared<KidFlow>(step); });
}
