#pragma once
#include "events/pages/Flow.h"
#include "life/money/shares/InvestmentProfile.h"

// How much risk can the player bear? One question a page, and what the answers say.
class InvestmentProfileFlow : public Flow {
public:
    InvestmentProfileFlow();

private:
    void buildPage(int question) override; // behind the last one: the result
    void onNext() override;

    void ask(int question);
    void showResult();

    InvestmentProfile _profile;
};
