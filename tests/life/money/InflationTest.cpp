#include "life/money/Inflation.h"
#include "life/clock/GameTimeline.h"
#include "tests/life/Life.h"

TEST_F(Life, pricesRiseByFourPercentAYear)
{
    const struct {
        int year, amount, multiple, baseYear, today;
    } CASES[] = {
        {2014, 400, 1, -1, 416},
        {2014, 400, 25, -1, 425},
        {2015, 400, 1, -1, 433},
        {2014, 1000, 500, -1, 1000},
        {2018, 1000, 500, -1, 1000},
        {2019, 1000, 500, -1, 1500},
        {2014, 100, 1, 2014, 100},
        {2014, 100, 1, -1, 104},
    };
    for (const auto& c : CASES) {
        goTo({c.year, 5, 1});
        EXPECT_EQ(life.inflation().getInflatedAmount(c.amount, c.multiple, c.baseYear), c.today)
            << c.amount << " in " << c.year << ", in steps of " << c.multiple;
    }
}
