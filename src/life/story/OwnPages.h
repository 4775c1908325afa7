#pragma once
#include "life/story/OwnPage.h"

#include <map>

// All pages with rules of their own, by the names that the events give them.
struct OwnPageMaker {
    OwnPage::Answer answer;
    std::shared_ptr<OwnPage> (*make)(OwnPage::Setup setup);
};
using OwnPageMakers = std::map<std::string, OwnPageMaker>;

template <class Page>
std::shared_ptr<OwnPage> makeOwnPage(OwnPage::Setup setup)
{
    return std::make_shared<Page>(std::move(setup));
}

OwnPageMakers workPages(); // finding a job, and what it pays
OwnPageMakers savingsPages(); // income tax, savings and donations
OwnPageMakers freeTimePages(); // friends, parties and hobbies
OwnPageMakers healthPages(); // sports, accidents, and days in bed
OwnPageMakers holidayPages();
OwnPageMakers kidPages(); // a child's first year
OwnPageMakers familyPages(); // the parents and the pets
