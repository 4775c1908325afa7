#include "life/story/OwnPages.h"

OwnPageMakers holidayPages()
{
    return {
        {"FamilyHolidayAmountDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"HolidayAmountDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetGradTripAmountDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SpouseHolidayDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"TravelFallSickDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
