/*
 * Opens the dialog for a payment over a page, and gives its question the means to warn the player
 * and to close the dialog.
 */
#include "events/dialogs/PaymentDialog.h"

#include "events/dialogs/QuestionDialog.h"
#include "events/dialogs/WarningDialog.h"
#include "life/questions/PaymentQuestion.h"

void askToPay(Container& page, const std::shared_ptr<Payment>& payment)
{
    // The host is made before the dialog exists, so the pointer is filled in afterwards. It is
    // weak because the dialog holds the question, which is given the host: a shared one could keep
    // them all alive.
    const auto dialog = std::make_shared<std::weak_ptr<QuestionDialog>>();
    PageHost host;
    host.warn = [](const std::string& message) { WarningDialog::warn(message); };
    host.move = [dialog](int) {
        if (const auto choice = dialog->lock())
            choice->removeFromParent();
    };
    const auto choice = page.addChild(QuestionDialog::make(std::make_shared<PaymentQuestion>(payment, host)));
    *dialog = choice;
    choice->coverTheRest();
}
