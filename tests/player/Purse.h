#pragma once

class CardBill;

// What the player could spend at once.
int money();

// How much of a credit card's bill is paid: all or the minimum, as far as the money
// goes, and only what the slider on its page can say.
int paymentOf(const CardBill& bill, bool isCareful);
