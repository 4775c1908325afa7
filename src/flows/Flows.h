#pragma once

// Tells PageRegistry of every decision that events and Money Tools name.
void registerFlows();

// The data with which the wallet opens TuitionFeeLoanFlow, to change the loan, and
// BuySellStocksFlow, to look at the price. CreditCardStatementFlow gets the card.
constexpr int FROM_WALLET = 1;
