#include "tests/life/money/Books.h"

#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/cards/CreditCards.h"
#include "life/money/loans/Loans.h"
#include "life/money/tax/IncomeTax.h"
#include "life/person/Wedding.h"
#include "tests/life/Life.h"

// Ten years of an ordinary life, month by month, with a wedding and two homes.
TEST_F(Life, theBooksBalanceOverTheYears)
{
    GameTimeline& calendar = life.gameTimeline();
    calendar.setCurrentDate(life.GAME_START_DATE_OBJECT());
    Books books;
    life.account().initSavings(3000);
    life.career().setIsWorking(true);
    life.career().hackSalary(6000);
    life.account().setRegularSavings(500);
    life.loans().collegeLoan().setLoan(20000, 60);
    life.lifestyle().setExpense("id_food", 400);
    life.insurance().buyIntegratedShield(IntegratedShield::TYPE_CLASS_A);

    const auto moveIn = [&](int cpf, int payers) {
        House& house = life.houses().buyHouse(House::TYPE_HDB_RESALE, cpf);
        life.loans().addHousingLoan(house.index(), 300000, 300, "interest_rate_type_floating", 0.5);
        life.account().useCpfOa((cpf + payers - 1) / payers);
        return house.index();
    };
    int home = -1;
    for (int month = 0; month < 120; ++month) {
        const Date first = life.GAME_START_DATE_OBJECT().plusMonths(month);
        calendar.setCurrentDate(first);
        if (month > 0)
            life.lifestyle().endMonth();
        if (first.month() == 0)
            calendar.yearEnded();

        if (month == 6) {
            life.creditCards().apply(CreditCard::ID_DAYLINE);
            life.lifestyle().getExpense("id_food")->setIsUsingCreditCard(true);
        }
        if (month == 13)
            life.incomeTax().setInstallmentAmount(100);
        if (month == 24)
            home = moveIn(20001, 1);
        if (month == 50)
            Wedding(3000, 10000, 1000).celebrate();
        if (month == 84) {
            life.houses().sellHouse(home);
            moveIn(30001, 2);
        }
        calendar.setCurrentDate(first.plusMonths(1).plusDays(-1));
        calendar.monthEnded();
        books.check();
    }
    EXPECT_GT(life.account().cpfSA(), 0);
}
