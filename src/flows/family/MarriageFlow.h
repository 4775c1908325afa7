#pragma once
#include "flows/SharedFlow.h"
#include "life/person/Wedding.h"

#include <array>

// Getting married: what the ring, the party and the trip may cost; then the great
// day, and what lay in the red packets.
class MarriageFlow : public SharedFlow {
public:
    explicit MarriageFlow(bool isMoneyTools = false);

private:
    enum Page { INTRO, DID_YOU_KNOW, PROPOSAL, PARTY, HONEYMOON, SUMMARY, SHARE, MARRIED, RED_PACKETS, CHILD_UNLOCKED };

    void buildPage(int page) override;
    void onNext() override;
    void onBack() override;

    void say(const char* text);
    void showBudget(int page);
    void showSummary();
    void showCouple();
    void showRedPackets();
    void showUnlocked();

    int cost(int page) const;
    Wedding plan() const; // as it stands
    void tellFriends();
    void receiveVisits();
    void celebrate();
    void marry();

    std::array<Budget, 3> _budgets{
        Wedding::PROPOSAL, Wedding::PARTY, Wedding::HONEYMOON}; // start where the player left
    Wedding _wedding{0, 0, 0};
    std::vector<Wedding::Visit> _visits; // still to come
};
