#pragma once
#include "life/questions/Payment.h"

#include <memory>

class Question;

// What a page asks of whoever shows it. A life without a screen answers only
// what moves it on.
struct PageHost {
    std::function<void(int pages)> move = [](int) {};

    // Asked only when the player could pay by cash or by card. Whoever answers
    // calls payByCash or payByCard, or lets the payment go.
    std::function<void(const std::shared_ptr<Payment>&)> choosePayment = [](const std::shared_ptr<Payment>& payment) {
        if (!payment->payByCash().empty())
            payment->payByCard();
    };

    std::function<void(const std::string& message)> warn = [](const auto&) {};
    std::function<void(const std::string& event)> request = [](const auto&) {}; // of MiscEvents
    std::function<void(const std::string& sound)> playSound = [](const auto&) {};
    std::function<void(const std::string& topic)> showAdvice = [](const auto&) {};

    // Tells the player's friends of a step in life, and what happens once they
    // know. A player who would rather not declines.
    bool canShare = true;
    std::function<void(const std::string& event, std::function<void()> whenShared)> share
        = [](const auto&, const auto&) {};
    std::function<void(const std::string& event)> declineShare = [](const auto&) {};

    // Puts another question in the place of the page's own: the offer of an
    // insurance once the trip is paid.
    std::function<void(const std::shared_ptr<Question>&)> ask = [](const auto&) {};

    // A player without a card is not asked how to pay.
    void settle(const std::shared_ptr<Payment>& payment) const
    {
        if (payment->hasChoice())
            choosePayment(payment);
        else if (const std::string reason = payment->payByCash(); !reason.empty())
            warn(reason);
    }
};
