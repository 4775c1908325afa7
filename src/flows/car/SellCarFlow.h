#pragma once
#include "flows/SellFlow.h"

class Car;

// Selling a car. What is left of its loan is paid back at once, and not for free.
class SellCarFlow : public SellFlow {
public:
    SellCarFlow();

private:
    enum Page { LOAN = OFFER + 1, PENALTY, SUMMARY };

    std::vector<Possession> possessions() const override;
    void buildPage(int page) override;
    void onNext() override;

    Car* car() const;
};
