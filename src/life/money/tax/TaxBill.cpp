/*
 * Presents last year's assessment as a bill. The constructor fixes the year and has IncomeTax work
 * out the form; the other methods read the net amount from there and book it as one expense or
 * spread it over twelve months.
 */
#include "life/money/tax/TaxBill.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/money/tax/IncomeTax.h"
#include "life/words/FlowText.h"
#include "life/words/Warnings.h"

TaxBill::TaxBill()
    : _year(today().year() - 1)
{
    // The figures of the assessment are not in a save: after loading they are worked out again.
    life().incomeTax().update(_year);
}

int TaxBill::amount() const
{
    return life().incomeTax().getNetPayable(_year);
}

int TaxBill::installment() const
{
    // Rounds up so that twelve parts cover the tax: 1000 gives 1011 / 12 = 84, in all 1008.
    return (amount() + 11) / 12;
}

std::string TaxBill::pay() const
{
    const std::string title = FlowText::getText(FlowText::INCOME_TAX_EXPENSE_TITLE);
    const Expense tax{today(), title, amount()};
    return life().account().addExpense(tax) ? std::string{}
                                            : Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY);
}

void TaxBill::payInInstallments() const
{
    life().incomeTax().setInstallmentAmount(installment());
}
