#include "flows/money/MoneyFlows.h"

#include "events/pages/PageRegistry.h"

void registerMoneyFlows()
{
    //     PageRegistry::add("IncomeTaxFlow", [](int) { return std::make_shared<IncomeTaxFlow>(); });
}
