#pragma once
#include "life/questions/Question.h"

// "Pay $120 by Cash or Credit Card?" It moves on once the money has moved, and
// back when the player would rather not.
class PaymentQuestion : public Question {
public:
    PaymentQuestion(std::shared_ptr<Payment> payment, PageHost host);

private:
    enum { CASH = 1, CARD };

    void prepare() override;
    void onPicked(int choice) override;

    const std::shared_ptr<Payment> _payment;
};
