#pragma once
#include "life/questions/Question.h"

// What a treatment costs the player. The insured claim it, all others pay, and
// nobody leaves before.
class HospitalBill : public Question {
public:
    using Question::Question;
    bool canDecline() const override { return false; }

protected:
    void offerWays(bool isInsured);
    virtual std::string expenseTitle() const = 0;
    virtual void onClaimed() { move(1); }

private:
    void onPicked(int choice) override;
};
