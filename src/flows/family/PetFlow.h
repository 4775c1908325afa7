#pragma once
#include "events/pages/Flow.h"
#include "life/person/PetAdoption.h"
#include "velos/CenterScrollHandler.h"

class StageNativeText;

// Adopting a dog or a cat: what a pet asks of its owner, which one it shall be,
// what it eats and how it is called.
class PetFlow : public Flow {
public:
    PetFlow();

private:
    enum Page { KIND, DUTIES, FEELINGS, CANDIDATES, FOOD, NAME, NAME_FOR_GOOD, ADOPTED };

    void buildPage(int page) override;
    void onNext() override;
    void onBack() override;

    void showKinds();
    void showDuties();
    void showFood();
    void showName();
    void showAdopted();

    // Three of them side by side: the one in the middle is meant.
    void showCandidates();
    void meet(int candidate);

    void addFacts(double x, double y); // on both sides of x
    void writeFacts();
    void addFact(const char* caption, const std::string& fact);
    void keepName(); // as it was typed

    PetAdoption _shelter;
    int _candidate = 0; // its place in the row, of either kind
    CenterScrollHandler _scroll;
    std::shared_ptr<Container> _facts;
    std::shared_ptr<StageNativeText> _input;
};
