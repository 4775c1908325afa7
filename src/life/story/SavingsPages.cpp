#include "life/story/OwnPages.h"

OwnPageMakers savingsPages()
{
    return {
        {"DonationDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"IncomeTaxAutoPaymentDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"IncomeTaxReliefDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetRegularSavingsAmountDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
