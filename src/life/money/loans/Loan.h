#pragma once
#include "life/ILoadable.h"

// Money that the player owes and pays back month by month.
class Loan : public ILoadable {
public:
    virtual bool isActive() const = 0;
    virtual void endOfMonth() = 0;

    // The same amount every month that clears a loan in so many months, at a
    // monthly rate. Without months there is nothing to pay.
    static double annuity(double amount, int months, double monthlyRate);
};
