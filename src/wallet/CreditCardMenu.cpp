#include "wallet/CreditCardMenu.h"

#include "events/dialogs/WarningDialog.h"
#include "life/GameManager.h"
#include "life/money/cards/CreditCards.h"
#include "life/words/MiscText.h"
#include "stage/Image.h"
#include "velos/Parts.h"
#include "velos/VeloButton.h"
#include "wallet/StoryPages.h"
#include "wallet/Wallet.h"

CreditCardMenu::CreditCardMenu(Wallet& wallet, int cardId)
    : WalletMenu(true)
{
    setHeading(makePicture(CreditCard::getTextureName(cardId)));
    addChoice(MiscText::getText(MiscText::WALLET_VIEW_STATEMENT),
        [&wallet, cardId] { wallet.open(makeStoryPage("CreditCardStatementFlow", cardId)); });
    addChoice(MiscText::getText(MiscText::WALLET_CANCEL_CARD), [this, &wallet, cardId] {
        wallet.ask(MiscText::getText(MiscText::POPUP_CANCEL_YOUR, CreditCard::getName(cardId)),
            whileAlive(this, [this, cardId] {
                const std::string warning = life().creditCards().cancel(cardId);
                if (warning.empty())
                    hide();
                else
                    WarningDialog::warn(warning);
            }));
    });
}
