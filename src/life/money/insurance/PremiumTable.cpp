/*
 * Reads premium tables and answers what a person of some age pays. read stores the filled cells
 * under term, person, cover and age; premium looks up the listed ages around the one asked for and
 * draws a straight line between them. An age without the entries it needs gives 0, which stands
 * for no sale.
 */
#include "life/money/insurance/PremiumTable.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/person/Player.h"
#include "life/tables/TextTable.h"

namespace {

constexpr int AGE_STEP = 5;

}

const std::vector<int>& PremiumTable::coverages()
{
    static const std::vector<int> COVERAGES{100000, 250000, 500000, 750000, 1000000};
    return COVERAGES;
}

void PremiumTable::read(int term, const std::string& text)
{
    // A heading row sets the person for the rows under it, until the next heading. Rows before the
    // first heading are skipped.
    std::string person; // "MaleNon-Smoker"
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        if (row[0] == "Male" || row[0] == "Female") {
            person = row[0] + row[1];
            continue;
        }
        if (row[0].empty() || person.empty())
            continue;
        const int age = wholeDollars(toNumber(row[0]));
        for (std::size_t i = 0; i < coverages().size(); ++i) {
            // The columns after the age follow the order of coverages(). An empty cell makes no
            // entry, so that find can tell it from a premium.
            if (!row[i + 1].empty())
                _premiums[{term, person, coverages()[i], age}] = toNumber(row[i + 1]);
        }
    }
}

const double* PremiumTable::find(int term, const std::string& person, int coverage, int age) const
{
    const auto found = _premiums.find({term, person, coverage, age});
    return found != _premiums.end() ? &found->second : nullptr;
}

int PremiumTable::premium(int term, int coverage, int age, bool mayEndEarly) const
{
    // Nobody in this game smokes.
    const std::string person = life().player().isMale() ? "MaleNon-Smoker" : "FemaleNon-Smoker";
    const int yearsPast = age % AGE_STEP;
    const double* below = find(term, person, coverage, age - yearsPast);
    if (!below)
        return 0;
    if (yearsPast == 0)
        return wholeDollars(*below);

    // With 500 at age 30 and 600 at 35, age 32 costs 500 + 100 / 5 * 2 = 540. Where the table
    // stops at 39, age 37 lies between 35 and 39, and the rise is shared over 4 years instead of
    // 5.
    int step = AGE_STEP;
    const double* above = find(term, person, coverage, age - yearsPast + step);
    if (!above && mayEndEarly)
        above = find(term, person, coverage, age - yearsPast + --step);
    if (!above)
        return 0;
    const double rise = wholeDollars(*above - *below);
    return wholeDollars(wholeDollars(*below) + rise / step * yearsPast);
}
