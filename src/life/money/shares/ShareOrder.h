#pragma once
#include "base/Date.h"

#include <string>

// The player's order to a broker: shares in blocks of a thousand at today's
// price, and the charges that come on top. Money and shares change hands a few
// days later.
class ShareOrder {
public:
    static constexpr int BLOCK = 1000;

    static int getMaxShares(int type); // that the player can buy or has to sell
    static std::string check(int type); // a warning when it isn't even a block

    ShareOrder(int type, int shares); // Transaction::TYPE_BUY or TYPE_SELL

    // In dollars and cents; a seller gets the value less the charges.
    int value() const { return _value; }
    double commission() const;
    double clearingFee() const;
    double accessFee() const;
    double gst() const;
    double total() const;

    Date settlementDate() const;
    bool place() const; // true for the first of its kind, which is explained

private:
    int _type;
    int _shares;
    double _price;
    int _value;
};
