#pragma once

// What a whole life policy is worth when it is given up: little at first, which
// is what players are to learn.
class LifeInsuranceSurrenderValue {
public:
    LifeInsuranceSurrenderValue() = delete;

    static int getValue(int coverage, int term, int premium, int ageBought, int years, int ageNow);
};
