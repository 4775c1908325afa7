#include "base/Text.h"
#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Thoughts.h"
#include "life/questions/Questions.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/DialogText.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"
#include "life/words/MiscText.h"

namespace {

// What the pages of the first job remember for each other.
enum Slot { JOB_ID, JOB_TITLE, OWN_TITLE, LOWEST_SALARY, HIGHEST_SALARY, SALARY, IS_OWN_JOB };

template <class Value>
Value noted(const PageNotes& notes, Slot slot)
{
    const Value* note = notes.get<Value>(slot);
    return note ? *note : Value{};
}

class JobList : public Question {
public:
    using Question::Question;

    bool isReady() const override { return chosen() > 0; }

private:
    void prepare() override
    {
        _hasBackButton = type() > 0;
        const std::string before = noted<std::string>(*_notes, JOB_TITLE);
        for (const OccupationData& job : _jobs) {
            _choices.push_back({job.label});
            if (job.label == before)
                _chosen = int(_choices.size());
        }
        say();
    }

    // A job that is not on the list needs a name first.
    void onOk() override
    {
        const OccupationData& job = _jobs[std::size_t(_chosen - 1)];
        const bool isOwnJob = job.id == _jobs.back().id;
        _notes->set(JOB_ID, job.id);
        _notes->set(JOB_TITLE, job.label);
        _notes->set(LOWEST_SALARY, job.minRange);
        _notes->set(HIGHEST_SALARY, job.maxRange);
        _notes->set(IS_OWN_JOB, isOwnJob);
        move(isOwnJob ? 1 : 2);
    }

    const std::vector<OccupationData> _jobs = life().career().getOccupationListForSetJobDialog();
};

class JobName : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _hasBackButton = true;
        _word = noted<std::string>(*_notes, OWN_TITLE);
        say();
    }

    void onOk() override
    {
        if (const auto title = properName("Job title")) {
            _notes->set(OWN_TITLE, *title);
            move(1);
        }
    }
};

class FirstSalary : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        constexpr int STEP = 50;
        _look.knob = Textures::SCRUBBER_CIRCLE_SALARY;
        _hasBackButton = true;
        say();
        const auto title = noted<std::string>(*_notes, isOwnJob() ? OWN_TITLE : JOB_TITLE);
        _text = replaceAll(_text, DialogText::JOB_TITLE, title);
        const int lowest = noted<int>(*_notes, LOWEST_SALARY);
        const int highest = noted<int>(*_notes, HIGHEST_SALARY);
        setBudget({lowest, highest, highest, highest, STEP, lowest}, SALARY);
    }

    void onOk() override
    {
        std::optional<std::string> title;
        if (isOwnJob())
            title = noted<std::string>(*_notes, OWN_TITLE);
        life().career().setJob(noted<int>(*_notes, JOB_ID), 1, chosen(), title);
        move(1);
    }
    void onBack() override { move(isOwnJob() ? -1 : -2); }

    bool isOwnJob() const { return noted<bool>(*_notes, IS_OWN_JOB); }
};

class NewJob : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        offer(MiscText::NEW_JOB_WAYS);
        if (!_host.canShare)
            _choices.pop_back();
        say();
    }

    void onPicked(int choice) override
    {
        const std::string question = choice == 1 ? "FindNewJobSendResumeDialog" : "FindNewJobShareDialog";
        const auto yes = [this, choice] { choice == 1 ? sendResume() : askFriends(); };
        ask(question, 0, yes, [this] { askAgain(); });
    }

    void sendResume()
    {
        _host.declineShare(CommonEvents::ID_FIND_NEW_JOB);
        life().career().addNextJobOfferEvent();
        move(1);
    }

    // The cousin has heard of it, and knows somebody.
    void askFriends()
    {
        const auto whenShared = [this, page = weak_from_this()] {
            const auto self = page.lock();
            if (!self)
                return;
            Outside::Scene scene;
            scene.background = BackgroundId::ID_MARINA;
            scene.npc = NpcId::ID_COUSIN;
            scene.eventId = CommonEvents::ID_FIND_NEW_JOB_COUSIN;
            Outside::instance().playScene(scene);
            endEvent();
        };
        _host.share(CommonEvents::ID_FIND_NEW_JOB, whenShared);
    }
};

class Overtime : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _look.knob = Textures::SCRUBBER_CIRCLE_OVERTIME;
        _look.unit = " hours";
        constexpr int MOST_HOURS = 30, USUAL_HOURS = 10;
        say();
        setBudget({0, MOST_HOURS, MOST_HOURS, MOST_HOURS, 1, USUAL_HOURS});
    }

    // The boss notices every five hours; from fifteen on, so do the nerves.
    void onOk() override
    {
        const int pay = chosen() * life().career().getHourlyPay();
        if (pay > 0) {
            life().account().addIncome(
                {today(), IncomeTitle::getTitle(IncomeTitle::WORK_OVERTIME), pay, Income::TYPE_OVERTIME});
        }
        const int careerPoints = chosen() / 5 - 1;
        if (careerPoints != 0)
            life().attributes().addPoint(Attributes::CAREER, careerPoints);
        if (careerPoints > 1) {
            life().attributes().addPoint(Attributes::STRESS, careerPoints - 1);
            life().career().affectedSignal.dispatch(Career::PROMOTION_CHANCE);
            Thoughts& thoughts = life().thoughts();
            thoughts.setTurnsReduced(thoughts.turnsReduced() + (chosen() >= 25 ? 2 : 1));
        }
        move(1);
    }
};

class Bonus : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _cost = life().career().getBonusAmount();
        say();
        _host.playSound(Sounds::SFX_PARTY);
    }

    void onOk() override
    {
        life().account().addIncome(
            {today(), IncomeTitle::getTitle(IncomeTitle::BONUS), cost(), Income::TYPE_END_YEAR_BONUS});
        move(1);
    }
};

// Whoever knows people gets in for less.
class NetworkingEvent : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _look.isSpoken = true;
        constexpr int PRICES[] = {100, 50, 10};
        const int social = life().attributes().getAttribute(Attributes::SOCIAL);
        const int level = social <= 30 ? 0 : social <= 70 ? 1 : 2;
        _cost = inflated(PRICES[level]);
        say(level);
        life().attributes().reference(Attributes::SOCIAL);
    }

    void onOk() override
    {
        pay({today(), ExpenseTitle::getTitle(ExpenseTitle::NETWORKING_EVENT), cost()}, [this] {
            life().attributes().addPoint(Attributes::CAREER, 2);
            life().career().affectedSignal.dispatch(Career::REPUTATION);
            move(1);
        });
    }
    void onBack() override { endEvent(); }
};

}

QuestionMakers workPages()
{
    return {
        {"EndYearBonusDialog", {Question::OK, makeQuestion<Bonus>}},
        {"FindNewJobDialog", {Question::CHOICE, makeQuestion<NewJob>}},
        {"NetworkingEventDialog", {Question::YES_NO, makeQuestion<NetworkingEvent>}},
        {"SetJobDialog", {Question::LIST, makeQuestion<JobList>}},
        {"SetJobInputDialog", {Question::WORD, makeQuestion<JobName>}},
        {"SetJobSalaryDialog", {Question::AMOUNT, makeQuestion<FirstSalary>}},
        {"WorkOvertimeDialog", {Question::AMOUNT, makeQuestion<Overtime>}},
    };
}
