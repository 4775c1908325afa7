/*
 * Tells how much cash there is, and how much of it goes towards a card's bill.
 */
#include "tests/player/Purse.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/cards/CardBill.h"

#include <algorithm>

int money()
{
    return life().account().cashSavings();
}

int paymentOf(const CardBill& bill, bool isCareful)
{
    constexpr int STEP = CardBill::PAYMENT_STEP;
    // STEP - 1 makes the rounding below end on the first step that covers the minimum.
    const int wanted = isCareful ? bill.outstanding() : bill.minimumPayment() + STEP - 1;
    const int most = std::min(wanted, std::max(money(), 0));
    return most >= bill.outstanding() ? bill.outstanding() : most / STEP * STEP;
}
