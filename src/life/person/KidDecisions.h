#pragma once
#include "life/money/Budget.h"
#include "life/money/Expense.h"

#include <string>

// What the player decides around a child: to have one, and what to spend on it
// before and after its birth. A working spouse pays half of everything.
class KidDecisions {
public:
    KidDecisions() = delete;

    // Reads the pregnancy test a month after the attempt; a positive one is a
    // step of life for the record.
    static bool readPregnancyTest();

    // Paid once, before or at the birth.
    enum Preparation { PREGNANCY_PACKAGE, MATERNITY_CLOTHES, NURSERY, DELIVERY };
    static Budget getBudget(Preparation preparation);
    // What friends chip in: a fraction of the price. For the hospital's package
    // that takes a pregnancy that was shared with them.
    static double getDiscount(Preparation preparation, bool isPregnancyShared = false);
    static int getCost(int amount, double discount);
    static Expense getExpense(Preparation preparation, int amount, bool isPregnancyShared = false);

    // Paid every month, for one child.
    enum Upkeep { NECESSITIES, ENRICHMENT, PRESCHOOL, PRIMARY_SCHOOL };
    static Budget getBudget(Upkeep upkeep, int kidIndex);
    static void setUpkeep(Upkeep upkeep, int kidIndex, int amount);
    // Who shared the birth gets visitors once the necessities are settled.
    static void inviteFriends();
};
