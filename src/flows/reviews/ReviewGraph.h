#pragma once
#include "flows/reviews/Graph.h"

class LifeCard;

// The years of a life, each with the big decisions that were taken in it.
class ReviewGraph : public Graph {
public:
    ReviewGraph(double width, double height, int mostYears); // the last ones that are over

    void moveToCard(int index); // of all that were ever played

private:
    void pinCards(int firstYear, int years);

    std::vector<std::shared_ptr<LifeCard>> _cards; // none where its year isn't shown
};
