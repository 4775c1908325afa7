/*
 * Works out the level monthly payment by the standard annuity formula.
 */
#include "life/money/loans/Loan.h"

double Loan::annuity(double amount, int months, double monthlyRate)
{
    if (months <= 0)
        return 0;
    // Without interest the formula below would divide 0 by 0.
    if (monthlyRate == 0)
        return amount / months;
    return amount * monthlyRate / (1 - std::pow(1 + monthlyRate, -months));
}
