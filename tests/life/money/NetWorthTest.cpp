#include "life/money/NetWorth.h"
#include "life/money/Account.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/loans/Loans.h"
#include "tests/life/FirstDay.h"

TEST_F(FirstDay, isWorthWhatIsOwnedLessWhatIsOwed)
{
    EXPECT_EQ(NetWorth::getNetWorth(), 100);
    life.account().initSavings(-300);
    life.account().setCpfOA(5000); // not for spending
    life.loans().collegeLoan().setLoan(20000, 60);
    const House& home = life.houses().buyHouse(House::TYPE_HDB_NEW, 0);
    life.loans().addHousingLoan(home.index(), 300000, 300, "interest_rate_type_fixed");
    EXPECT_EQ(NetWorth::assets()[NetWorth::HOUSE], House::getHouseValue(House::TYPE_HDB_NEW));
    EXPECT_EQ(NetWorth::getNetWorth(), House::getHouseValue(House::TYPE_HDB_NEW) - 200 - 300000 - 20000);
}
