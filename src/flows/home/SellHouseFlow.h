#pragma once
#include "flows/SellFlow.h"

class House;

// Selling a home. Who sells early pays a duty, and what the CPF paid goes back there.
class SellHouseFlow : public SellFlow {
public:
    SellHouseFlow();

private:
    static constexpr int STAMP_DUTY = OFFER + 1;

    std::vector<Possession> possessions() const override;
    void buildPage(int page) override;
    void onNext() override;

    House* house() const;
    void sell();
};
