#pragma once

// A calculator shows the prices of 2013, the year that the built-in figures
// are from; a life pays today's.
enum class Prices { TODAY, BASE_YEAR };

int priceIn(Prices prices, int baseAmount);

// Among how many a home and a car are split: a working spouse pays half.
int payers();
