#pragma once
#include "life/questions/Question.h"

#include <map>

// All pages with rules of their own, by the names that the events give them.
struct QuestionMaker {
    Question::Answer answer;
    std::shared_ptr<Question> (*make)(Question::Setup setup);
};
using QuestionMakers = std::map<std::string, QuestionMaker>;

template <class Page>
std::shared_ptr<Question> makeQuestion(Question::Setup setup)
{
    return std::make_shared<Page>(std::move(setup));
}

QuestionMakers workPages(); // finding a job, and what it pays
QuestionMakers savingsPages(); // income tax, savings and donations
QuestionMakers freeTimePages(); // friends, parties and hobbies
QuestionMakers healthPages(); // sports, accidents, and days in bed
QuestionMakers holidayPages();
QuestionMakers kidPages(); // a child's first year
QuestionMakers familyPages(); // the parents and the pets
