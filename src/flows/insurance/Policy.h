#pragma once
#include <map>
#include <string>
#include <vector>

class Insurance;

// An insurance over a sum that the player chooses, for a term that they choose:
// what the adviser says about it, and who in the life knows its price.
struct Policy {
    static const Policy& lifeInsurance();
    static const Policy& criticalIllness();

    // The pages after the talk, and the one where a kind is chosen.
    static constexpr int KINDS = 100, PLAN = 101, PREMIUM = 102;
    static constexpr int BACK = -1; // a page that leads nowhere else

    struct Kind {
        const char* name;
        int talk; // begins on this page
        std::vector<int> terms; // on offer
    };
    struct Aside {
        const char* name;
        int talk;
    };
    struct Talk {
        const char *title, *words;
        int next;
        std::vector<Aside> asides{}; // for who wants to know more
        bool isAdvised = true; // by aunt, uncle and cousin
    };

    const char *title, *question; // which kind?
    const char* advice; // a topic of FinLitAdvice
    std::vector<Kind> kinds; // by their numbers in the life
    std::vector<const char*> terms; // likewise
    std::map<int, Talk> talks; // from page 0

    std::vector<int> (*coverages)();
    int (*premium)(int kind, int coverage, int term, int age); // 0: no cover at this age
    bool (Insurance::*buy)(int kind, int coverage, int term);
};
