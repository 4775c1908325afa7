#pragma once
#include "life/money/Expense.h"

#include <functional>
#include <memory>
#include <string>

// Something that an event offers or demands, waiting to be paid. Only when the
// money has moved does the event go on.
class Payment {
public:
    Payment(Expense expense, std::function<void()> whenPaid);
    // If the page was left before the money moved, nothing follows from it.
    Payment(Expense expense, std::weak_ptr<void> page, std::function<void()> whenPaid);

    const Expense& expense() const { return _expense; }

    // Cards don't pay for everything: a loan to the uncle is cash.
    void setCashOnly(bool isCashOnly = true) { _isCashOnly = isCashOnly; }
    // There is no way to say no. When every way to pay has failed, the money is
    // booked all the same, and the player may be bankrupt.
    void setUnavoidable(bool isUnavoidable = true) { _isUnavoidable = isUnavoidable; }

    // A player without a card is not asked how to pay.
    bool hasChoice() const;
    int cardDiscount() const; // in percent, 0 for none

    // Why the payment failed, empty when it went through.
    std::string payByCash();
    std::string payByCard();

private:
    std::string refuse(bool& hasFailed, const std::string& reason);
    void complete();

    Expense _expense;
    std::function<void()> _whenPaid;
    bool _isCashOnly = false;
    bool _isUnavoidable = false;
    bool _hasCashFailed = false;
    bool _hasCardFailed = false;
};
