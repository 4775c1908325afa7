#pragma once
#include <map>
#include <string>
#include <tuple>
#include <vector>

// What an insurer asks for a year, by term, person, cover and age. The tables
// list every fifth age; in between the premium rises evenly.
class PremiumTable {
public:
    static const std::vector<int>& coverages();

    void read(int term, const std::string& text);
    // 0 when the insurer doesn't take anybody of that age. The last step of a
    // table may be a year short when `mayEndEarly`: until 65, that is at 39.
    int premium(int term, int coverage, int age, bool mayEndEarly = false) const;

private:
    const double* find(int term, const std::string& person, int coverage, int age) const;

    std::map<std::tuple<int, std::string, int, int>, double> _premiums;
};
