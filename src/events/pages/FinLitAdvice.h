#pragma once
#include "events/pages/FinLitSpeech.h"
#include "velos/FlashEffect.h"

#include <array>

// "Not sure? Ask us!" Aunt, uncle and cousin look in from the top of the screen
// whenever money is to be decided about. They don't agree, and that is the point.
// Whoever has not been heard yet blinks.
class FinLitAdvice : public Container {
public:
    // What there is advice about: the keys of its table.
    static constexpr const char* COLLEGE_LOAN = "College Loan";
    static constexpr const char* FIRST_PAYCHEQUE = "First Paycheque";
    static constexpr const char* DAYLINE_CARD_APPLICATION = "Pellin Dayline Card Application";
    static constexpr const char* FIRST_CREDIT_CARD_PAYMENT = "Pay off credit card (first time only)";
    static constexpr const char* HOME_LOANS = "Home Loans";
    static constexpr const char* BUYING_CAR = "Buying a Car";
    static constexpr const char* INVEST_ADVICE = "Invest Advice";
    static constexpr const char* CHOOSING_BROKERAGE = "Choosing a Brokerage";
    static constexpr const char* CRASH_EVENT = "Crash Event (first time only)";
    static constexpr const char* INTEGRATED_SHIELD = "Integrated Shield";
    static constexpr const char* CRITICAL_ILLNESS = "Critical Illness";
    static constexpr const char* LIFE_INSURANCE = "Life Insurance";

    FinLitAdvice();

    static FinLitAdvice& instance();
    static void clear(); // each game begins with a new one

    // Another topic: nobody has been heard yet.
    void show(const std::string& topic, bool isMoneyTools = false);
    void hide();

private:
    struct Adviser {
        std::shared_ptr<DisplayObject> button;
        FlashEffect flash;
        bool isHeard = false;
    };

    void ask(int adviser);

    std::string _topic;
    std::array<Adviser, 3> _advisers;
    std::shared_ptr<FinLitSpeech> _speech;
};
