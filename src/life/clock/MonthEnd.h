#pragma once

// What the end of a month and of a year does to the player's money: pay comes in,
// installments, premiums and bills go out, and once a year there is interest.
class MonthEnd {
public:
    MonthEnd() = delete;

    // A developer's life catches up on months that nobody has played: without
    // bills to pay by hand, and without warnings.
    static void endMonth(bool isCatchingUp = false);
    static void endYear();
};
