#include "life/questions/HospitalBill.h"

#include "life/GameManager.h"
#include "life/words/MiscText.h"

void HospitalBill::offerWays(bool isInsured)
{
    _choices = {
        {MiscText::getText(MiscText::CLAIM_INSURANCE), isInsured}, {MiscText::getText(MiscText::PAY_NOW), !isInsured}};
}

void HospitalBill::onPicked(int choice)
{
    if (choice == 1)
        return onClaimed();
    pay({today(), expenseTitle(), cost(), Expense::CATEGORY_MEDICAL}, [this] { endEvent(); });
}
