#include "flows/car/SellCarFlow.h"

#include "flows/car/CarPictures.h"
#include "life/GameManager.h"
#include "life/money/car/Car.h"
#include "life/money/car/CarText.h"
#include "life/money/car/Cars.h"
#include "life/words/FlowText.h"
#include "stage/TextField.h"

SellCarFlow::SellCarFlow()
{
    update(PICK);
}

std::vector<SellFlow::Possession> SellCarFlow::possessions() const
{
    std::vector<Possession> cars;
    for (const auto& car : life().cars().cars())
        cars.push_back({car->index(), CAR_PICTURES[car->type()].tile, CarText::getModelName(car->type())});
    return cars;
}

void SellCarFlow::buildPage(int page)
{
    constexpr double THREE_LINES = 66;
    switch (page) {
    case PICK: return showPossessions();
    case OFFER: tell(FlowText::getText(FlowText::SELL_CAR_CURRENT_VALUE), car()->getCarSaleValue()); break;
    case LOAN:
        tell(FlowText::getText(FlowText::SELL_CAR_OUTSTANDING_LOAN), car()->getOutstandingCarLoan(), THREE_LINES);
        break;
    case PENALTY:
        tell(FlowText::getText(FlowText::SELL_CAR_INTEREST_PENALTY), car()->getInterestRebatePenalty(), THREE_LINES);
        break;
    case SUMMARY:
        tell(FlowText::getText(FlowText::SELL_CAR_SUMMARY_1), car()->getSellPrice());
        addText(FlowText::getText(FlowText::SELL_CAR_SUMMARY_2), 98, 24, 17);
        return addYesNoButtons();
    }
    addOkBackButtons();
}

void SellCarFlow::onNext()
{
    if (!car())
        return;
    if (state() == OFFER)
        return goOn(car()->getOutstandingCarLoan() > 0 ? LOAN : SUMMARY);
    if (state() != SUMMARY)
        return goOn(state() + 1);
    life().cars().sellCar(chosen());
    hide();
}

Car* SellCarFlow::car() const
{
    return life().cars().getCar(chosen());
}
