#include "life/story/OwnPages.h"

OwnPageMakers kidPages()
{
    return {
        {"KidBabyBonusDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidBirthdayDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidCareDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidCareInfoDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidConfinementLadyDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidNamingDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
