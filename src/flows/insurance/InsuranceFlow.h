#pragma once
#include "events/pages/Flow.h"

// The bank's adviser talks about an insurance, and sells it to whoever wants it.
// Before the first word the player reads that all this is but an example.
class InsuranceFlow : public Flow {
protected:
    explicit InsuranceFlow(bool isMoneyTools = false);

    // A page of the talk, in the adviser's bubble.
    void tell(const std::string& title, const std::string& words);
    // The same, with answers below the words. Without a title there is room for a
    // longer question.
    struct Answer {
        const char* words;
        std::function<void()> whenTapped;
    };
    void ask(const std::string& title, const std::string& question, const std::vector<Answer>& answers);
    // The last page before the player signs.
    void showPremium(int premium, const std::string& note = {});

    int age() const; // whose premium is asked for
};
