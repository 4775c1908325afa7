#pragma once

// Tells PageRegistry of the decisions on this floor that events name as pages.
void registerMoneyFlows();

// The data with which the wallet opens TuitionFeeLoanFlow, to change the loan, and
// BuySellStocksFlow, to look at the price, and of every event that it leaves for.
// CreditCardStatementFlow gets the card.
constexpr int FROM_WALLET = 1;
