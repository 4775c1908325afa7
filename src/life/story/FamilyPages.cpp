#include "life/story/OwnPages.h"

OwnPageMakers familyPages()
{
    return {
        {"DadInsuranceDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"KidneyGiveConfirmDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"LifeCardUnlockedDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"PetFoodDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetParentsAllowanceDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
