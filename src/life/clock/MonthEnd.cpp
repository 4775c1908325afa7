#include "life/clock/MonthEnd.h"

#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Inflation.h"
#include "life/money/Lifestyle.h"
#include "life/money/car/Cars.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/home/Houses.h"
#include "life/money/insurance/Insurance.h"
#include "life/money/loans/Loans.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"

void MonthEnd::endMonth(bool isCatchingUp)
{
    // Money comes in before it goes out. The spouse's half is counted while the
    // loans still stand as they are paid today, and the cards take what is left.
    life().career().payday();
    life().kids().giveParentsPay();
    life().houses().addSpouseHousingContribution();
    life().cars().addSpouseCarContribution();
    life().loans().endOfMonth();
    life().insurance().endOfMonth();
    life().incomeTax().endOfMonth();
    life().creditCards().endOfMonth(isCatchingUp);
    if (!isCatchingUp) {
        life().account().checkForBankruptcy();
        life().account().checkCashflow();
    }
}

void MonthEnd::endYear()
{
    life().houses().payYearlyExpenses();
    life().houses().compoundCpfInterest();
    life().career().performanceReview();
    life().account().compoundCpfInterest();
    life().account().endYear();
    life().inflation().inflate();
    life().lifestyle().inflate();
    life().gameTimeline().endYearSignal.dispatch();
}
