/*
 * Lays the pictures of the credit cards in a row from left to right. A card that is active opens
 * its CreditCardMenu over the wallet; one that is not is disabled and carries a red button that
 * leaves the wallet for the application.
 */
#include "wallet/CreditCardStrip.h"

#include "life/GameManager.h"
#include "life/money/cards/CreditCards.h"
#include "life/story/CommonEvents.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "wallet/CreditCardMenu.h"
#include "wallet/Wallet.h"

CreditCardStrip::CreditCardStrip(Wallet& wallet)
{
    constexpr double GAP = 8;
    // Indexed by card.id() below, so the order has to follow the ids, and these must stay within 0
    // to 2.
    constexpr const char* APPLICATIONS[]{CommonEvents::ID_DAYLINE_CREDIT_CARD_APPLICATION,
        CommonEvents::ID_GREENLEAF_CREDIT_CARD_APPLICATION, CommonEvents::ID_SKYWARD_CREDIT_CARD_APPLICATION};
    double x = 0;
    for (const CreditCard& card : life().creditCards().creditCards()) {
        const int id = card.id();
        const auto picture = addChild(makeButton(CreditCard::getTextureName(id), this,
            [&wallet, id] { wallet.open(*std::make_shared<CreditCardMenu>(wallet, id)); }));
        picture->setX(x);
        if (!card.isActive()) {
            picture->setEnabled(false);
            const auto apply = addChild(std::make_shared<ButtonRed>("Apply", true));
            // Centred on the picture: a button 60 wide on a picture 100 wide starts 20 to the
            // right of x.
            apply->setPosition(x + (picture->width() - apply->width()) / 2, (picture->height() - apply->height()) / 2);
            apply->addEventListener(
                Event::TRIGGERED, this, [&wallet, event = APPLICATIONS[id]] { wallet.leaveFor(event); });
        }
        x += picture->width() + GAP;
    }
}
