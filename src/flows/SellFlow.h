#pragma once
#include "events/pages/Flow.h"

// Parting with a home or a car: the player points at one of them, hears what it
// would bring, and may still say no.
class SellFlow : public Flow {
protected:
    static constexpr int PICK = 0, OFFER = 1; // the first pages

    struct Possession {
        int index; // in the life
        const char* picture;
        std::string name;
    };
    virtual std::vector<Possession> possessions() const = 0;

    SellFlow();

    void showPossessions();
    // A figure that the player should know, under the words that explain it.
    void tell(const std::string& words, int amount, double wordsHeight = 40);

    int chosen() const { return _chosen; }

private:
    void addArrow(int first, bool isNext, bool leadsOn);

    int _first = 0; // of those in sight
    int _chosen = -1;
};
