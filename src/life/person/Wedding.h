#pragma once
#include "life/money/Budget.h"

#include <vector>

// Getting married: what the couple spends on the ring, the party and the trip,
// and what the guests give back.
class Wedding {
public:
    // Prices of 2013, as the calculators show them; in a life ask for inToday().
    static constexpr Budget PROPOSAL{1000, 3000, 5000, 10000, 500, 3000}; // a man's expense
    static constexpr Budget PARTY{10000, 25000, 50000, 120000, 1000, 50000};
    static constexpr Budget HONEYMOON{1000, 5000, 10000, 15000, 500, 6000};

    Wedding(int proposalCost, int partyCost, int honeymoonCost);

    // Somebody who has heard of it comes by, with something for the couple.
    struct Visit {
        int background, npc;
        const char* eventId;
        int partyDiscount, honeymoonDiscount; // percent
    };
    static std::vector<Visit> tellFriends(); // who is going to come, in order
    void receive(const Visit& visit);

    // What friends and family take off, in percent.
    void addPartyDiscount(int percent) { _partyDiscount += percent; }
    void addHoneymoonDiscount(int percent) { _honeymoonDiscount += percent; }
    bool hasGuests() const { return _partyDiscount > 0; }

    int total() const { return _proposalCost + _partyCost + _honeymoonCost; } // before any discount
    bool isAffordable() const;

    // The steps of the day. All of them at once: celebrate().
    void pay() const;
    void marry() const;
    int getReimbursement() const; // the guests' red packets: the more friends, the fuller
    void receiveReimbursement() const;

    void celebrate() const;

private:
    int _proposalCost;
    int _partyCost;
    int _honeymoonCost;
    int _partyDiscount = 0;
    int _honeymoonDiscount = 0;
};
