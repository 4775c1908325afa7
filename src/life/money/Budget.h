#pragma once

// Between what amounts a player may choose, in three tiers from plain to lavish,
// and what is offered first.
struct Budget {
    int lowest;
    int plainUpTo;
    int decentUpTo;
    int highest;
    int step;
    int start;

    // Amounts of 2013 in today's money; the step stays.
    Budget inToday() const;
};
