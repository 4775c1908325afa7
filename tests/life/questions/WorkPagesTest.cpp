#include "base/Text.h"
#include "life/person/Career.h"
#include "life/person/Occupation.h"
#include "life/person/Thoughts.h"
#include "tests/life/questions/Asked.h"

struct WorkPages : Asked {};

TEST_F(WorkPages, aFirstJobIsChosenFromTheList)
{
    Question& list = ask("SetJobDialog", 1);
    EXPECT_TRUE(list.hasBackButton());
    ASSERT_EQ(list.choices().size(), 9u);
    list.ok();
    EXPECT_EQ(moved, 0); // nothing is chosen yet
    list.choose(Occupation::BANKER + 1);
    list.ok();
    EXPECT_EQ(moved, 2);

    Question& salary = ask("SetJobSalaryDialog");
    EXPECT_TRUE(contains(salary.text(), "Banking Executive"));
    EXPECT_EQ(salary.chosen(), salary.budget().lowest);
    salary.choose(1000000);
    const int highest = salary.chosen();
    salary.back();
    EXPECT_EQ(moved, -2);

    // The salary wished for as a banker is cut to what another job pays.
    Question& again = ask("SetJobDialog");
    EXPECT_FALSE(again.hasBackButton());
    EXPECT_EQ(again.chosen(), Occupation::BANKER + 1);
    again.choose(Occupation::TEACHER + 1);
    again.ok();
    ask("SetJobSalaryDialog").ok();
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(life.career().salary(), std::min(highest, Occupation::getData(Occupation::TEACHER)->maxRange));
    EXPECT_TRUE(life.career().isWorking());
}

TEST_F(WorkPages, aJobThatIsNotOnTheListGetsAName)
{
    Question& list = ask("SetJobDialog");
    list.choose(Occupation::OTHERS + 1);
    list.ok();
    EXPECT_EQ(moved, 1);

    Question& name = ask("SetJobInputDialog");
    name.write("  DJ ");
    name.ok();
    EXPECT_EQ(moved, 0);
    EXPECT_EQ(warning, "Job title must contain at least 3 characters.");
    name.write(" tea taster ");
    name.ok();
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(ask("SetJobInputDialog").word(), "Tea Taster");

    ask("SetJobSalaryDialog").back();
    EXPECT_EQ(moved, -1);
    ask("SetJobSalaryDialog").ok();
    EXPECT_EQ(life.career().jobTitle(), "Junior Tea Taster");
}

TEST_F(WorkPages, overtimePaysAndWearsOut)
{
    struct Case {
        int hours, career, stress, turnsReduced;
    };
    life.career().setJob(Occupation::TEACHER, 1, 3520); // $20 an hour
    for (const auto& [hours, career, stress, turns] : {Case{0, -1, 0, 0}, Case{4, -1, 0, 0}, Case{5, 0, 0, 0},
             Case{14, 1, 0, 0}, Case{15, 2, 1, 1}, Case{24, 3, 2, 1}, Case{25, 4, 3, 2}, Case{30, 5, 4, 2}}) {
        SCOPED_TRACE(hours);
        set(Attributes::CAREER, 50);
        set(Attributes::STRESS, 50);
        life.thoughts().setTurnsReduced(0);
        const int before = money();
        Question& page = ask("WorkOvertimeDialog");
        page.choose(hours);
        page.ok();
        EXPECT_EQ(money() - before, 20 * hours);
        EXPECT_EQ(points(Attributes::CAREER), 50 + career);
        EXPECT_EQ(points(Attributes::STRESS), 50 + stress);
        EXPECT_EQ(life.thoughts().turnsReduced(), turns);
        EXPECT_EQ(moved, 1);
    }
}

TEST_F(WorkPages, theBonusIsTheOneThatWasAnnounced)
{
    life.career().setJob(Occupation::TEACHER, 1, 3000);
    const int bonus = ask("EndYearBonusDialog").cost();
    EXPECT_GE(bonus, 3000);
    page->ok();
    EXPECT_EQ(money(), 100000 + bonus);
}

TEST_F(WorkPages, whoKnowsPeopleNetworksForLess)
{
    struct Case {
        int social, price;
    };
    for (const auto& [social, price] : {Case{30, 100}, Case{31, 50}, Case{70, 50}, Case{71, 10}}) {
        set(Attributes::SOCIAL, social);
        set(Attributes::CAREER, 50);
        setMoney(price);
        ask("NetworkingEventDialog").yes();
        EXPECT_EQ(money(), 0) << social;
        EXPECT_EQ(points(Attributes::CAREER), 52);
    }
    goTo({2020, 5, 15});
    ask("NetworkingEventDialog").yes();
    EXPECT_EQ(warning, "Not enough cash/savings.");
    EXPECT_EQ(moved, 0);
    page->no();
    EXPECT_EQ(moved, 99);
}

TEST_F(WorkPages, aNewJobIsLookedForByLetterOrAmongFriends)
{
    std::function<void()> whenShared;
    host.share = [&](const std::string&, std::function<void()> shared) { whenShared = std::move(shared); };

    ask("FindNewJobDialog").onChoice(1);
    EXPECT_EQ(page->name(), "FindNewJobSendResumeDialog");
    page->no();
    EXPECT_EQ(page->name(), "FindNewJobDialog");
    EXPECT_EQ(nextEvent(), "");
    page->onChoice(1);
    page->yes();
    EXPECT_EQ(moved, 1);
    EXPECT_EQ(nextEvent(), "foundNewJob");
    EXPECT_EQ(life.gameTimeline().schedule().size(), 1u);

    ask("FindNewJobDialog").onChoice(2);
    page->yes();
    EXPECT_EQ(moved, 0); // until somebody has read it
    whenShared();
    EXPECT_EQ(moved, 99);

    host.canShare = false;
    EXPECT_EQ(ask("FindNewJobDialog").choices().size(), 1u);
}
