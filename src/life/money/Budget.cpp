#include "life/money/Budget.h"

#include "life/GameManager.h"
#include "life/money/Inflation.h"

Budget Budget::inToday() const
{
    const auto today = [](int amount) { return life().inflation().getInflatedAmount(amount); };
    return {today(lowest), today(plainUpTo), today(decentUpTo), today(highest), step, today(start)};
}
