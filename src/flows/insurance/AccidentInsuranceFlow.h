#pragma once
#include "flows/insurance/InsuranceFlow.h"

// A few dollars a month against cuts, fractures and worse.
class AccidentInsuranceFlow : public InsuranceFlow {
public:
    explicit AccidentInsuranceFlow(bool isMoneyTools = false);

private:
    enum Page { INTRO, MINOR, MAJOR, OFFER, SIGNED };

    void buildPage(int page) override;
    void onNext() override;

    void showContract();
};
