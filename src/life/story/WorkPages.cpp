#include "life/story/OwnPages.h"

OwnPageMakers workPages()
{
    return {
        {"EndYearBonusDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"FindNewJobDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"NetworkingEventDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetJobDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetJobInputDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"SetJobSalaryDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
        {"WorkOvertimeDialog", {OwnPage::OK, makeOwnPage<OwnPage>}},
    };
}
