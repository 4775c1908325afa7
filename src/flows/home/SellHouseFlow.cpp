/*
 * Sells one of the player's homes: pick it, hear the offer, and see the stamp duty if there is
 * any. possessions() supplies the list to pick from, buildPage() draws the page for the current
 * state, and onNext() checks the rules and either moves on or sells. The chosen home is looked up
 * by its index each time, not kept.
 */
#include "flows/home/SellHouseFlow.h"

#include "base/Utils.h"
#include "events/dialogs/WarningDialog.h"
#include "flows/home/HomePictures.h"
#include "life/GameManager.h"
#include "life/money/home/House.h"
#include "life/money/home/Houses.h"
#include "life/money/home/HousingText.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"
#include "stage/TextField.h"

SellHouseFlow::SellHouseFlow()
{
    update(PICK);
}

std::vector<SellFlow::Possession> SellHouseFlow::possessions() const
{
    std::vector<Possession> homes;
    // The index goes along because chosen() is later handed to getHouse() and sellHouse(), which
    // look the home up by it.
    for (const auto& home : life().houses().houses())
        homes.push_back({home->index(), HOME_PICTURES[home->type()].tile, HousingText::getName(home->type())});
    return homes;
}

void SellHouseFlow::buildPage(int page)
{
    switch (page) {
    case PICK: return showPossessions();
    // This page and the next read house() without a check, so a home must be chosen before they
    // are built.
    case OFFER:
        tell(FlowText::getText(FlowText::SELL_HOUSE_CURRENT_VALUE), House::getHouseValue(house()->type()));
        addText(
            FlowText::getText(FlowText::SELL_HOUSE_SELL_NOW, dollars(house()->getCashLeftFromSelling())), 93, 44, 17);
        return addYesNoButtons();
    case STAMP_DUTY:
        tell(FlowText::getText(FlowText::SELL_HOUSE_SELLER_STAMP_DUTY,
                 FlowText::getText(FlowText::YEARS, house()->getHoldingPeriod()), house()->getSellerStampDutyPercent()),
            house()->getSellerStampDutyAmount(), 90);
        addOkBackButtons();
    }
}

// The order matters. The occupation period is checked first, on each step. A duty above zero then
// leads from the offer to its own page; the test for OFFER keeps that page from leading to itself.
// With a duty of 0 the offer goes straight on to the last check and the sale.
void SellHouseFlow::onNext()
{
    if (!house())
        return;
    if (!house()->isOverMinimumOccupationPeriod())
        WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_MINIMUM_OCCUPATION_PERIOD));
    else if (state() == OFFER && house()->getSellerStampDutyAmount() > 0)
        goOn(STAMP_DUTY);
    else if (!house()->canPaySellerStampDuty())
        WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY_FOR_STAMP_DUTY));
    else
        sell();
}

// onNext() takes null to mean that no home is chosen.
House* SellHouseFlow::house() const
{
    return life().houses().getHouse(chosen());
}

void SellHouseFlow::sell()
{
    // Pointers got from house() shouldn't be used after this. The refund is kept for the message,
    // which comes even when it is 0.
    const int refund = life().houses().sellHouse(chosen());
    hide();
    WarningDialog::warn(Warnings::getWarningMessage(Warnings::ID_CPF_ADDED_BACK, refund));
}
