/*
 * Makes the price of a month from a start price and the percentage for that month of the cycle.
 * Once the cycle has run its length, getPrice() begins another from the last price it gave. A new
 * cycle adds its crash events through Stocks, which asks its current algorithm for the dates, so
 * Stocks must hold this object before a cycle starts.
 */
#include "life/money/shares/SaBoomBustCycle.h"

#include "base/Random.h"
#include "life/GameManager.h"
#include "life/money/shares/BoomBustPercentData.h"
#include "life/money/shares/Stocks.h"
#include "life/save/Variables.h"

namespace {

double priceOfANewLife()
{
    return 2 + Random::market().real() * 0.5;
}

}

void SaBoomBustCycle::startNewCycle(double startPrice, const Date& startDate)
{
    _startPrice = startPrice > 0 ? startPrice : priceOfANewLife(); // nothing grows out of nothing
    _prevPrice = _startPrice;
    // Start date and id must be set before the events are added, as their dates are worked out
    // from both.
    _startDate = startDate;
    _cycleId = BoomBustPercentData::getRandomCycleId();
    // These ask this cycle for its dates.
    Stocks& stocks = life().stocks();
    stocks.addPrecrashEvent();
    stocks.addPostcrashEvent();
}

// The first month is 1: the first line of a cycle is never used.
int SaBoomBustCycle::monthOfCycle(int year, int month) const
{
    // The given month counts from 1, a Date's from 0. For a start in June 2000, June is 6 - 5 = 1
    // and January 2001 is 12 + 1 - 5 = 8.
    return 12 * (year - _startDate.year()) + month - _startDate.month();
}

double SaBoomBustCycle::getPrice(int year, int month)
{
    // The last cycle's last price is where the next one begins.
    if (monthOfCycle(year, month) >= BoomBustPercentData::getCycleLengthInMonths(_cycleId))
        startNewCycle(_prevPrice, {year, month, 0});
    // Asked again, because a new cycle has another start date and perhaps another id.
    const double percent = BoomBustPercentData::getPercent(_cycleId, monthOfCycle(year, month));
    _prevPrice = (100 + percent) * _startPrice / 100;
    return _prevPrice;
}

Date SaBoomBustCycle::dateInCycle(int month) const
{
    // Days stop at 28 so that the date exists in February too.
    return {_startDate.year(), _startDate.month() + month, Random::market().between(1, 28)};
}

Date SaBoomBustCycle::getNextPreCrashDate() const
{
    return dateInCycle(BoomBustPercentData::getRandomPrecrashIndex(_cycleId));
}

Date SaBoomBustCycle::getNextPostCrashDate() const
{
    return dateInCycle(BoomBustPercentData::getRandomPostcrashIndex(_cycleId));
}

void SaBoomBustCycle::reset()
{
    startNewCycle(priceOfANewLife(), life().GAME_START_DATE_OBJECT());
}

Tree SaBoomBustCycle::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "startPrice", _startPrice);
    saveVariable(tree, "prevPrice", _prevPrice);
    saveVariable(tree, "startDate", _startDate);
    saveVariable(tree, "boomBustCycleId", _cycleId);
    return tree;
}

void SaBoomBustCycle::load(const Tree& tree)
{
    _startPrice = loadVariable(tree, "startPrice", _startPrice);
    // From a start price of zero, every later price would be zero as well.
    if (_startPrice <= 0)
        _startPrice = priceOfANewLife();
    _prevPrice = loadVariable(tree, "prevPrice", _prevPrice);
    _startDate = hasVariable(tree, "startDate") ? loadVariable(tree, "startDate", _startDate)
                                                : life().GAME_START_DATE_OBJECT();
    _cycleId = loadVariable(tree, "boomBustCycleId", _cycleId);
}
