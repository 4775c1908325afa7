/*
 * Adds up the scores of the chosen options and looks for the result whose range holds the sum.
 * Title and description do this anew at every call, so they follow each changed answer.
 */
#include "life/money/shares/InvestmentProfile.h"

#include "life/words/InvestData.h"

namespace {

// Behind the number and the question stands each option with its score.
std::size_t columnOf(int option)
{
    // Option 0 has its text in column 2 and its score in 3, option 1 in 4 and 5.
    return 2 + 2 * std::size_t(option);
}

const TableRow* resultFor(int score)
{
    for (const TableRow& result : InvestData::results()) {
        // Both ends belong to the range.
        if (toNumber(result[2]) <= score && score <= toNumber(result[3]))
            return &result;
    }
    return nullptr;
}

}

InvestmentProfile::InvestmentProfile()
    : _answers(InvestData::questions().size(), UNANSWERED)
{
}

std::string InvestmentProfile::question(int number) const
{
    const TableRow& row = entryOf(InvestData::questions(), number, "question");
    return row[0] + ". " + row[1];
}

std::string InvestmentProfile::option(int number, int option) const
{
    return entryOf(InvestData::questions(), number, "question")[columnOf(option)];
}

int InvestmentProfile::score() const
{
    double score = 0;
    for (int number = 0; number < questions(); ++number) {
        // UNANSWERED would wrap round to column 0, and the question's text would be read as a
        // score.
        if (const int option = answerTo(number); option != UNANSWERED)
            score += toNumber(InvestData::questions()[number][columnOf(option) + 1]);
    }
    return int(score);
}

std::string InvestmentProfile::title() const
{
    const TableRow* result = resultFor(score());
    return result ? (*result)[0] : "";
}

std::string InvestmentProfile::description() const
{
    const TableRow* result = resultFor(score());
    return result ? (*result)[1] : "";
}
