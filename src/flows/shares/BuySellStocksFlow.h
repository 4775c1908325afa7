#pragma once
#include "events/pages/Flow.h"
#include "life/money/shares/ShareOrder.h"

#include <array>

class Blurb;

// Buying and selling shares: how many, what the broker and the exchange take, and
// when the money moves.
class BuySellStocksFlow : public Flow {
public:
    explicit BuySellStocksFlow(bool isMoneyTools = false);

private:
    enum Page { TRADE, CONFIRMATION, RESULT };

    void buildPage(int page) override;
    void onNext() override;

    void showTrade();
    void addQuantity();
    void showBill();
    void showResult();

    // Words on a plate, which an amount has taken a part of. A bulb before them says
    // that a tap explains them.
    void addRow(DisplayObject& plate, const std::string& words, const char* explanation, double taken = 0);

    bool isAffordable(); // says why if not
    bool isBuying() const;
    ShareOrder order() const { return {_type, _shares[std::size_t(_type)]}; }

    int _type; // of Transaction
    std::array<int, 2> _shares{ShareOrder::BLOCK, ShareOrder::BLOCK}; // to buy, to sell
    std::shared_ptr<Blurb> _blurb;
};
