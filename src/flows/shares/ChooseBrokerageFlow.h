#pragma once
#include "events/pages/Flow.h"

// What a beginner has to know before the first trade: the accounts, what a share
// is, and how it works in the game.
class ChooseBrokerageFlow : public Flow {
public:
    ChooseBrokerageFlow();

private:
    enum Page { ACCOUNTS, CDP, EQUITY, DID_YOU_KNOW, SRS_ACCOUNT, IN_SIMULATION };

    void buildPage(int page) override;
    void onNext() override;

    void showAccounts();
    void explain(const char* header, const char* content);
};
