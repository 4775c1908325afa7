#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/insurance/AccidentInsurance.h"
#include "life/money/insurance/Insurance.h"
#include "life/person/Attributes.h"
#include "life/person/Illness.h"
#include "life/person/Player.h"
#include "life/person/Thoughts.h"
#include "life/questions/HospitalBill.h"
#include "life/questions/Questions.h"
#include "life/story/CommonEvents.h"
#include "life/story/MiscEvents.h"
#include "life/story/Sounds.h"
#include "life/words/DialogText.h"

namespace {

class Exercise : public Question {
public:
    using Question::Question;

private:
    // Nobody is hurt before the story has told them about insurance.
    static bool hasAccident()
    {
        constexpr int MOST_ACCIDENTS = 2, CHANCE = 15;
        return life().insurance().isActive() && life().player().accidentCount() < MOST_ACCIDENTS
            && Utils::getRandomInt(1, 100) <= CHANCE;
    }

    void onOk() override
    {
        life().attributes().addPoint(Attributes::HEALTH, 1);
        life().thoughts().spendTurn();
        if (hasAccident()) {
            life().player().setAccidentCount(life().player().accidentCount() + 1);
            life().gameTimeline().addNextEvent(CommonEvents::ID_EXERCISE_ACCIDENT);
        }
        move(1);
    }
    void onBack() override { endEvent(); }
};

class Accident : public HospitalBill {
public:
    using HospitalBill::HospitalBill;

private:
    void prepare() override
    {
        _look.isUrgent = true;
        offerWays(life().lifestyle().getExpense(RecurringExpense::ID_ACCIDENT_INSURANCE));
        _injury = AccidentInsurance::getRandomInjuryType();
        _cost = AccidentInsurance::getTreatmentCost(_injury);
        say();
        _text = replaceAll(_text, DialogText::ACCIDENT_DESCRIPTION, AccidentInsurance::getDescription(_injury));
        _host.playSound(Sounds::SFX_INJURY);
    }

    std::string expenseTitle() const override { return AccidentInsurance::getTitle(_injury); }

    void onClaimed() override
    {
        _notes->set(PageNotes::COST, cost());
        _host.request(MiscEvents::SPLIT_SCREEN_INSRANCE);
        move(1);
    }

    int _injury = 0;
};

class AccidentClaim : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _look.isSpoken = true;
        if (const int* treatment = _notes->get<int>(PageNotes::COST))
            _cost = *treatment;
        say();
    }

    void onOk() override
    {
        _host.request(MiscEvents::CLEAR_SPLIT_SCREEN);
        move(1);
    }
};

class FallSick : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        const int health = life().attributes().getAttribute(Attributes::HEALTH);
        say(health < 30 ? 0 : health < 70 ? 1 : 2);
        life().illness().gotIll();
        _host.playSound(Sounds::SFX_SICK);
        life().attributes().reference(Attributes::HEALTH);
    }
};

}

QuestionMakers healthPages()
{
    return {
        {"ExerciseAccidentClaimDialog", {Question::OK, makeQuestion<AccidentClaim>}},
        {"ExerciseAccidentDialog", {Question::CHOICE, makeQuestion<Accident>}},
        {"ExerciseDialog", {Question::YES_NO, makeQuestion<Exercise>}},
        {"FallSickDialog", {Question::OK, makeQuestion<FallSick>}},
    };
}
