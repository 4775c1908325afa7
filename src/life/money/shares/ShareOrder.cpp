/*
 * Works out what an order costs or brings in, and hands it on. The price is fixed when the order
 * is made, and the charges follow from its value. place() queues a transaction and adds the event
 * for its settlement date, but moves neither money nor shares itself.
 */
#include "life/money/shares/ShareOrder.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/shares/Stocks.h"
#include "life/story/CommonEvents.h"
#include "life/words/Warnings.h"

namespace {

double percentOf(double percent, double amount)
{
    return roundToCents(amount * (percent / 100));
}

// Both ends of a trade rest on Saturdays and Sundays.
Date nextMarketDay(Date date)
{
    while (date.isWeekend())
        date = date.plusDays(1);
    return date;
}

}

int ShareOrder::getMaxShares(int type)
{
    const double shares = type == Transaction::TYPE_BUY ? life().account().cashSavings() / life().stocks().sharePrice()
                                                        : life().stocks().shares();
    // The clamp comes before the conversion, so that a huge count still fits into an int.
    return wholeDollars(std::clamp<double>(shares, 0, A_BILLION) / BLOCK) * BLOCK;
}

std::string ShareOrder::check(int type)
{
    if (getMaxShares(type) > 0)
        return {};
    return Warnings::getWarningMessage(
        type == Transaction::TYPE_BUY ? Warnings::ID_NOT_ENOUGH_MONEY_TO_BUY_STOCKS : Warnings::ID_NO_SHARES_TO_SELL);
}

// The rounded price is initialised before the value, which is worked out from it.
ShareOrder::ShareOrder(int type, int shares)
    : _type(type)
    , _shares(shares)
    , _price(roundToCents(life().stocks().sharePrice()))
    , _value(wholeDollars(shares * _price))
{
}

double ShareOrder::commission() const
{
    constexpr double LEAST = 25;
    // The rate applies to the whole value, not to slices of it: 60000 costs 132. For 5000 the rate
    // gives only 14, so the least charge of 25 is taken.
    const double percent = _value <= 50000 ? 0.28 : _value <= 100000 ? 0.22 : 0.18;
    return std::max(LEAST, percentOf(percent, _value));
}

double ShareOrder::clearingFee() const
{
    constexpr double MOST = 600;
    // The cap is reached at a value of 1.5 million.
    return std::min(MOST, percentOf(0.04, _value));
}

double ShareOrder::accessFee() const
{
    return percentOf(0.0075, _value);
}

double ShareOrder::gst() const
{
    return percentOf(7, commission() + clearingFee() + accessFee());
}

double ShareOrder::total() const
{
    const int sign = _type == Transaction::TYPE_BUY ? 1 : -1;
    // At a value of 50000 the charges are 140 + 20 + 3.75 and 11.46 of tax on these, so a buyer
    // pays 50175.21 and a seller gets 49824.79.
    return _value + sign * commission() + sign * clearingFee() + sign * accessFee() + sign * gst();
}

Date ShareOrder::settlementDate() const
{
    Date date = today();
    // Only market days count: bought on a Thursday, shares settle on Tuesday.
    for (int days = _type == Transaction::TYPE_BUY ? 3 : 4; days > 0; --days)
        date = nextMarketDay(date).plusDays(1);
    return nextMarketDay(date);
}

bool ShareOrder::place() const
{
    Stocks& stocks = life().stocks();
    stocks.queueTransaction({_type, _price, _shares, total()});
    life().gameTimeline().addGameEvent(settlementDate(), CommonEvents::ID_MAKE_TRANSACTION);
    if (_type == Transaction::TYPE_BUY) {
        // Read before it is cleared, or no order would ever count as the first.
        const bool isFirst = stocks.isFirstTimeBuy();
        stocks.setIsFirstTimeBuy(false);
        return isFirst;
    }
    const bool isFirst = stocks.isFirstTimeSell();
    stocks.setIsFirstTimeSell(false);
    return isFirst;
}
