#include "events/pages/MoneyDisplay.h"

#include "base/Constants.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/shares/Stocks.h"
#include "life/person/Player.h"
#include "stage/Quad.h"
#include "stage/TextField.h"
#include "velos/Parts.h"

namespace {

struct Purse {
    std::string caption;
    double amount; // two fortunes are more than an int holds
};

Purse purseOf(const std::string& kind, bool isCouples)
{
    if (kind == MoneyDisplay::INVESTMENTS)
        return {kind, double(life().stocks().getTotalValue())};
    const bool isCpf = kind == MoneyDisplay::CPF;
    const double amount = isCpf ? life().account().cpfOA() : life().account().cashSavings();
    if (!isCouples)
        return {kind, amount};
    return {isCpf ? "Couple CPF" : "Couple Savings", amount * 2};
}

}

MoneyDisplay::MoneyDisplay(const std::vector<const char*>& kinds, bool isCombined)
{
    constexpr double WIDTH = 120, SPACING = 5, CAPTION_SIZE = 14, FONT_SIZE = 18, LINE = 17;
    const bool isCouples = isCombined && life().player().isMarriedAndSpouseWorking();
    setTouchable(false);
    double x = 0;
    for (const char* kind : kinds) {
        const Purse purse = purseOf(kind, isCouples);
        if (x > 0) {
            const auto line = addChild(std::make_shared<Quad>(1, 32, Constants::PAPER_SHADE_COLOR));
            line->setPosition(x - SPACING / 2, 3);
        }
        addChild(makeText(purse.caption, WIDTH, CAPTION_SIZE + 2, CAPTION_SIZE))->setX(x);
        addChild(makeText(dollars(purse.amount), WIDTH, FONT_SIZE + 2, FONT_SIZE, Constants::UI_FONT_COLOR))
            ->setPosition(x, LINE);
        x += WIDTH + SPACING;
    }
}
