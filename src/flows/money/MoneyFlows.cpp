#include "flows/money/MoneyFlows.h"

#include "events/pages/PageRegistry.h"
#include "flows/money/IncomeTaxFlow.h"

void registerMoneyFlows()
{
    PageRegistry::add("IncomeTaxFlow", [](int) { return std::make_shared<IncomeTaxFlow>(); });
}
