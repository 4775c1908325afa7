#pragma once
#include "base/Entry.h"

#include <string>
#include <vector>

// How much risk the player can bear, by a few questions. Only the player learns
// the answer: nothing in the life depends on it.
class InvestmentProfile {
public:
    static constexpr int OPTIONS = 3;
    static constexpr int UNANSWERED = -1;

    InvestmentProfile();

    int questions() const { return int(_answers.size()); }
    std::string question(int number) const;
    std::string option(int number, int option) const;

    void answer(int number, int option) { entryOf(_answers, number, "question") = option; }
    int answerTo(int number) const { return entryOf(_answers, number, "question"); }

    int score() const;
    std::string title() const; // what kind of investor that is
    std::string description() const;

private:
    std::vector<int> _answers;
};
