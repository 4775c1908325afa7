#include "life/story/OwnPages.h"

OwnPageMakers freeTimePages()
{
    return {
        {"BirthdayDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"ExerciseAccidentClaimDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"ExerciseAccidentDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"ExerciseDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"FallSickDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"FriendMarriedDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"ItemSpoilPersonalDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"MeetFriendsDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetHobbiesAmountDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetHobbiesDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetHobbiesInputDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
