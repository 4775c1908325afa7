/*
 * Offers four insurance products as choices, each of which sends the player out of the wallet to
 * the event where it can be bought. What is unlocked and what is already held is read once, while
 * the menu is built, so a menu that stays open does not follow later changes.
 */
#include "wallet/InsuranceMenu.h"

#include "events/dialogs/WarningDialog.h"
#include "life/GameManager.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/Insurance.h"
#include "life/story/CommonEvents.h"
#include "life/words/MiscText.h"
#include "velos/VeloButton.h"
#include "wallet/Wallet.h"

InsuranceMenu::InsuranceMenu(Wallet& wallet)
    : WalletMenu(true)
{
    const Insurance& insurance = life().insurance();
    struct Product {
        const char *name, *event;
        int label; // of its texts
        bool isOffered, isHeld; // of these the player needs only one
    };
    for (const Product& product : {
             // Accident insurance is recognised as held by its monthly expense, the next two by
             // their own objects in Insurance. Life insurance counts as never held, so it can be
             // chosen again and again.
             Product{MiscText::WALLET_ACCIDENT_INSURANCE, CommonEvents::ID_ACCIDENT_INSURANCE, 1,
                 insurance.isAccidentUnlocked(),
                 life().lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE) != nullptr},
             Product{MiscText::WALLET_INTEGRATED_SHIELD, CommonEvents::ID_INTEGRATED_SHIELD_INSURANCE, 1,
                 insurance.isIntegratedShieldUnlocked(), insurance.integratedShield() != nullptr},
             Product{MiscText::WALLET_CRITICAL_ILLNESS, CommonEvents::ID_CRITICAL_ILLNESS_INSURANCE, 1,
                 insurance.isCriticalIllnessUnlocked(), insurance.criticalIllness() != nullptr},
             Product{MiscText::WALLET_LIFE_INSURANCE, CommonEvents::ID_LIFE_INSURANCE, 0, insurance.isLifeUnlocked(),
                 false},
         }) {
        // The product is captured by value because the list it comes from ends with the loop, long
        // before a choice is tapped.
        const auto choose = [this, &wallet, product] {
            if (product.isHeld) {
                // The menu stays open behind the warning, since nothing has been decided yet.
                WarningDialog::warn(
                    MiscText::getText(MiscText::WALLET_ALREADY_HAVE, MiscText::getIndexedText(product.name, 0)));
                return;
            }
            wallet.leaveFor(product.event);
            hide();
        };
        addChoice(MiscText::getIndexedText(product.name, product.label), choose).setEnabled(product.isOffered);
    }
}
