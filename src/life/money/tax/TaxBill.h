#pragma once
#include <string>

// Last year's income tax, as the player pays it: at once or over a year. Only
// the first three are paid by hand.
class TaxBill {
public:
    TaxBill();

    int year() const { return _year; }
    int amount() const; // 0: nothing to pay
    int installment() const; // a month

    std::string pay() const; // a warning, or nothing when it is paid
    void payInInstallments() const;

private:
    int _year;
};
