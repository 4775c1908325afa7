/*
 * Asks the player about the parents, pet food and newly unlocked life cards; familyPages() ties
 * each dialog name to its kind of question and its maker. prepare() sets up the text with the
 * cost, budget or choices, and the answer handlers write the result into the shared life() before
 * they leave by move() or endEvent(). NewLifeCard has no handler of its own and does its work in
 * prepare() already.
 */
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Cpf.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/questions/Questions.h"
#include "life/story/Acts.h"
#include "life/story/CommonEvents.h"
#include "life/story/Textures.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/FlowText.h"
#include "life/words/MiscText.h"
#include "life/words/Warnings.h"

namespace {

// Offered twice; the second time the father is older, and dearer to insure.
class DadInsurance : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        // Type 0 costs 75, a higher type 83. onOk() stores the same cost() as the recurring
        // expense.
        _cost = type() > 0 ? 83 : 75;
        say();
    }

    void onOk() override
    {
        life().lifestyle().setExpense(RecurringExpense::ID_DAD_INSURANCE, cost());
        endEvent();
    }
    void onBack() override { move(1); }
};

// The father's insurance decides the price: with it the operation is free, without it the player
// needs PRICE in cash. Good health is required either way.
class GiveKidney : public Question {
public:
    using Question::Question;

private:
    static constexpr int PRICE = 80000;

    void prepare() override
    {
        // onOk() asks isDadInsured() again instead of reading this cost, so the two must keep to
        // the same rule.
        _cost = Acts::isDadInsured() ? 0 : PRICE;
        say(Acts::isDadInsured() ? 1 : 0);
    }

    void onOk() override
    {
        constexpr int LEAST_HEALTH = 75;
        // Health of exactly 75 is enough. The warning returns without moving on, so nothing has
        // been paid or changed.
        if (life().attributes().getAttribute(Attributes::HEALTH) < LEAST_HEALTH)
            return _host.warn(Warnings::getWarningMessage(Warnings::ID_NOT_HEALTHY_ENOUGH));
        // Has to come before the cash check, or an insured player with little money would be
        // turned away.
        if (Acts::isDadInsured())
            return give();
        if (life().account().cashSavings() < PRICE)
            return _host.warn(Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY));
        const Expense operation{
            today(), ExpenseTitle::getTitle(ExpenseTitle::KIDNEY_TRANSPLANT), PRICE, Expense::CATEGORY_MEDICAL};
        // give() is handed over as the step that follows the payment, so the operation isn't
        // recorded ahead of it.
        payInCash(operation, [this] { give(); });
    }

    void give()
    {
        // The flag is set before the thoughts are renewed, so the chapter is asked for its list
        // with the transplant already done.
        life().specialEvents().setIsKidneyTransplantDone(true);
        life().thoughts().renewDefaultThoughts();
        life().gameTimeline().addGameEvent(today().plusMonths(1), CommonEvents::ID_KIDNEY_TRANSPLANT);
        life().lifestyle().removeExpense(RecurringExpense::ID_DAD_DIALYSIS);
        move(1);
    }
    void onBack() override { move(-3); }
};

class ParentsAllowance : public Question {
public:
    using Question::Question;

    std::string band() const override
    {
        int size = 0;
        // Counts the limits that the sum has passed, giving an index from 0 to 3: nothing chosen
        // is 0, and a sum above both budget limits is 3. A sum equal to a limit still belongs to
        // the lower band.
        for (const int sum : {0, budget().plainUpTo, budget().decentUpTo})
            size += chosen() > sum;
        return MiscText::getIndexedText(MiscText::PARENTS_ALLOWANCES, size);
    }

private:
    void prepare() override
    {
        _look.knob = Textures::SCRUBBER_CIRCLE_PARENTS;
        const std::string id = RecurringExpense::ID_PARENTS_ALLOWANCE;
        const int pay = Cpf::getSalaryAfterCpf(life().career().salary(), life().player().age());
        const RecurringExpense* current = life().lifestyle().getExpense(id);
        say(type());
        // The limits follow the pay after CPF: for 3000 they are 300, 1200 and 2400. An allowance
        // already being paid is the starting value, otherwise the usual default.
        setBudget({RecurringExpense::getMin(id), pay * 10 / 100, pay * 40 / 100, pay * 80 / 100,
            RecurringExpense::getStep(id), current ? current->amount() : RecurringExpense::getDefault(id)});
    }

    void onOk() override
    {
        life().lifestyle().setExpense(RecurringExpense::ID_PARENTS_ALLOWANCE, chosen());
        // An allowance of 0 is stored as well, but leads to a different page.
        move(chosen() == 0 ? 3 : 1);
    }
};

class PetFood : public Question {
public:
    using Question::Question;

private:
    // Looked up anew each time and may be null, so the callers test it.
    Pet* pet() const { return life().pets().getPetByIndex(type()); }

    void prepare() override
    {
        const int kind = pet() ? pet()->type() : Pet::TYPE_DOG;
        // Dry food is added first, which makes it choice 1 in onPicked(). Without a pet the prices
        // are those for a dog.
        for (const auto& [label, isWet] : {std::pair{FlowText::PET_DRY_FOOD, false}, {FlowText::PET_WET_FOOD, true}})
            _choices.push_back({Pet::getPetFoodButtonTitle(FlowText::getText(label), Pet::getFoodCost(kind, isWet))});
        say();
    }

    void onPicked(int choice) override
    {
        if (pet())
            pet()->updateFoodExpense(choice == 1 ? Pet::FOOD_DRY : Pet::FOOD_WET);
        move(1);
    }
};

class NewLifeCard : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        SpecialEvents& events = life().specialEvents();
        say(type());
        // Type 2 unlocks the pet card and 1 the job card; any other type unlocks retirement. This
        // happens when the page is prepared, before the player answers.
        if (type() == 2)
            events.setIsAdoptAPetLifeCardUnlocked(true);
        else if (type() == 1)
            events.setIsFindAJobLifeCardUnlocked(true);
        else
            events.setIsRetirementLifeCardUnlocked(true);
    }
};

}

QuestionMakers familyPages()
{
    return {
        {"DadInsuranceDialog", {Question::YES_NO, makeQuestion<DadInsurance>}},
        {"KidneyGiveConfirmDialog", {Question::YES_NO, makeQuestion<GiveKidney>}},
        {"LifeCardUnlockedDialog", {Question::OK, makeQuestion<NewLifeCard>}},
        {"PetFoodDialog", {Question::CHOICE, makeQuestion<PetFood>}},
        {"SetParentsAllowanceDialog", {Question::AMOUNT, makeQuestion<ParentsAllowance>}},
    };
}
