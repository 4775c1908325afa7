#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/questions/DialogParser.h"
#include "life/questions/Questions.h"
#include "life/story/CommonEvents.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"

namespace {

class ConfinementLady : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _look.isSpoken = true;
        _cost = inflated(1500);
        say();
    }

    // In a close family the aunt comes, and won't hear of money.
    void onOk() override
    {
        constexpr int CLOSE_FAMILY = 70;
        if (life().attributes().getAttribute(Attributes::SOCIAL) >= CLOSE_FAMILY) {
            life().gameTimeline().addNextEvent(CommonEvents::ID_KID_CONFINEMENT_AUNT, life().kids().getNumKids() - 1);
            getRest();
        } else {
            pay({today(), ExpenseTitle::getTitle(ExpenseTitle::CONFINEMENT_LADY), cost()}, [this] { getRest(); });
        }
    }

    void getRest()
    {
        life().attributes().addPoint(Attributes::HEALTH, 2);
        move(1);
    }

    void onBack() override
    {
        life().attributes().addPoint(Attributes::HEALTH, -3);
        move(3);
    }
};

enum Care { HELPER, INFANT_CARE, SPOUSE_QUITS, ASK_MUM };

class KidCare : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        constexpr int MUM_IS_CLOSE = 50;
        offer(MiscText::KID_CARE_WAYS);
        const bool isMumClose = life().attributes().getAttribute(Attributes::SOCIAL) > MUM_IS_CLOSE;
        const SpecialEvents& story = life().specialEvents();
        if (!isMumClose || !story.isMumAlive() || story.isMumDying())
            _choices.pop_back();
        say();
    }

    void onPicked(int choice) override
    {
        _notes->set(PageNotes::COST, choice - 1);
        move(1);
    }
};

// What the choice means, before it is final. The spouse pays half of the fees.
class KidCareInfo : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        constexpr int FEES[] = {1200, 1000, 0, 0}; // a month
        if (const int* choice = _notes->get<int>(PageNotes::COST))
            _care = Care(*choice);
        _cost = FEES[_care];
        say(_care);
    }

    void onOk() override
    {
        const std::string id = RecurringExpense::ID_KID_CARE;
        if (_care == INFANT_CARE) {
            life().lifestyle().setExpense(
                id + std::to_string(std::max(0, type())), cost() / 2, Texts::EXPENSE_INFANT_CARE);
            return move(1);
        }
        if (_care == HELPER) {
            life().lifestyle().setExpense(id, cost() / 2, Texts::EXPENSE_HELPER);
        } else if (_care == SPOUSE_QUITS) {
            if (life().player().isSpouseWorking())
                payForTwo();
            life().player().setIsSpouseWorking(false);
        } else {
            life().gameTimeline().addNextEvent(CommonEvents::ID_KID_CARE_ASK_MUM, std::max(0, type()));
            life().player().setIsMumHelping(true);
        }
        for (int kid = 0; kid < life().kids().getNumKids(); ++kid)
            life().lifestyle().removeExpense(id + std::to_string(kid));
        move(1);
    }

    // The half that the spouse paid until now.
    static void payForTwo()
    {
        for (int kid = 0; kid < life().kids().getNumKids(); ++kid) {
            for (const std::string& id : RecurringExpense::getSharedExpenseIds())
                doubleExpense(id + std::to_string(kid));
        }
        for (const std::string& id : RecurringExpense::getDoubleExpenseIds())
            doubleExpense(id);
    }

    static void doubleExpense(const std::string& id)
    {
        if (const RecurringExpense* expense = life().lifestyle().getExpense(id))
            life().lifestyle().setExpense(id, expense->amount() * 2);
    }

    Care _care = HELPER;
};

class BabyBonus : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _cost = type() < 2 ? 6000 : 8000;
        say();
    }

    void onOk() override
    {
        life().account().addIncome(
            {today(), IncomeTitle::getTitle(IncomeTitle::BABY_BONUS), cost(), Income::TYPE_KID_GIVES_MONEY});
        move(1);
    }
};

class KidNaming : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _longestWord = 10;
        if (const auto* before = _notes->get<std::string>(PageNotes::COST))
            _word = *before;
        say();
    }

    void onOk() override
    {
        const auto name = properName("Name");
        if (!name)
            return;
        _notes->set(PageNotes::COST, *name);
        if (const int kids = life().kids().getNumKids())
            life().kids().getKidAt(kids - 1).setName(*name);
        move(1);
    }
};

class FirstBirthday : public Question {
public:
    using Question::Question;

    std::string band() const override
    {
        int party = 0;
        for (const int price : {0, 50, 100, 300})
            party += chosen() > inflated(price);
        return MiscText::getIndexedText(MiscText::KID_BIRTHDAY_PARTIES, party);
    }

private:
    void prepare() override
    {
        say(type());
        const DialogData& row = *DialogParser::getDialogData(name());
        _look.knob = row.scrubberCircle();
        setBudget({row.min(), row.max(), row.max(), row.max(), row.step(), row.defaultValue()});
    }

    void onOk() override
    {
        if (chosen() == 0 || type() < 0 || type() >= life().kids().getNumKids())
            return move(1);
        const std::string& kid = life().kids().getKidAt(type()).name();
        const int amount = chosen();
        pay({today(), ExpenseTitle::getTitle(ExpenseTitle::KID_BIRTHDAY, kid), amount}, [this, amount] {
            life().attributes().addPoint(Attributes::SOCIAL, amount / inflated(200));
            move(1);
        });
    }
};

}

QuestionMakers kidPages()
{
    return {
        {"KidBabyBonusDialog", {Question::OK, makeQuestion<BabyBonus>}},
        {"KidBirthdayDialog", {Question::AMOUNT, makeQuestion<FirstBirthday>}},
        {"KidCareDialog", {Question::CHOICE, makeQuestion<KidCare>}},
        {"KidCareInfoDialog", {Question::YES_NO, makeQuestion<KidCareInfo>}},
        {"KidConfinementLadyDialog", {Question::YES_NO, makeQuestion<ConfinementLady>}},
        {"KidNamingDialog", {Question::WORD, makeQuestion<KidNaming>}},
    };
}
