#include "life/person/Career.h"

#include "life/clock/GameTimeline.h"
#include "life/person/Attributes.h"
#include "tests/life/Life.h"

// What a yearly review brings: two earlier ones without event, then the draws.
struct Review {
    const char* name;
    int occupation, rank, salary, career, reviewsBefore;
    double firstDraw, secondDraw;
    std::string title;
    int newSalary;
};

class PerformanceReview : public Life, public testing::WithParamInterface<Review> {};

TEST_P(PerformanceReview, promotesOrRaises)
{
    const Review& test = GetParam();
    Career& career = life.career();
    career.setJob(test.occupation, test.rank, test.salary);
    life.attributes().setAttribute(Attributes::CAREER, 0); // no promotion so far
    for (int year = 0; year < test.reviewsBefore; ++year)
        career.performanceReview();
    life.attributes().setAttribute(Attributes::CAREER, test.career);
    career.hackSalary(test.salary);
    Random::life().script({test.firstDraw, test.secondDraw});
    career.performanceReview();
    EXPECT_EQ(career.jobTitle(), test.title);
    EXPECT_EQ(career.salary(), test.newSalary);
}

constexpr double ONE_PERCENT = 0, TWO_PERCENT = 0.9, NONE = 0;

INSTANTIATE_TEST_SUITE_P(, PerformanceReview,
    testing::Values(Review{"TooEarly", Occupation::TEACHER, 1, 3050, 47, 0, ONE_PERCENT, NONE, "Junior Teacher", 3081},
        // 47 gives a chance of 9: the draws 0 to 9 of 0 to 100.
        Review{"JustLucky", Occupation::TEACHER, 1, 2200, 47, 1, 9.5 / 101, ONE_PERCENT, "Education Officer", 3380},
        Review{"JustUnlucky", Occupation::TEACHER, 1, 2200, 47, 1, 10.5 / 101, ONE_PERCENT, "Junior Teacher", 2222},
        Review{"CertainByNow", Occupation::TEACHER, 1, 3500, 10, 2, TWO_PERCENT, NONE, "Education Officer", 3570},
        Review{"NotGoodEnough", Occupation::TEACHER, 1, 3500, 9, 2, TWO_PERCENT, NONE, "Junior Teacher", 3570},
        Review{"TopOfTheLadder", Occupation::LAWYER, 4, 20000, 100, 2, ONE_PERCENT, NONE, "Equity Partner", 20200}),
    [](const auto& info) { return info.param.name; });

class CareerTest : public Life {};

TEST_F(CareerTest, namesAJobThatIsNotOnTheList)
{
    life.career().setJob(Occupation::OTHERS, 1, 1500, "Florist");
    EXPECT_EQ(life.career().jobTitle(), "Junior Florist");
    EXPECT_EQ(life.career().getOccupationListForSetJobDialog().size(), 9u);
}

TEST_F(CareerTest, noticesAHighSalaryOnce)
{
    int notices = 0;
    Listener listener;
    life.career().salary80kPerAnnumSignal.add(&listener, [&] { ++notices; });
    life.career().setJob(Occupation::DOCTOR, 1, 6666);
    EXPECT_EQ(notices, 0);
    life.career().setJob(Occupation::DOCTOR, 1, 6667);
    life.career().setJob(Occupation::DOCTOR, 1, 9000);
    EXPECT_EQ(notices, 1);
}

TEST_F(CareerTest, paysBonusAndOvertimeByTheRules)
{
    Career& career = life.career();
    career.setJob(Occupation::BANKER, 1, 3000);
    EXPECT_EQ(career.getHourlyPay(), 17);
    life.attributes().setAttribute(Attributes::CAREER, 39);
    Random::life().script({0.99});
    EXPECT_EQ(career.getBonusAmount(), 4500);
    life.attributes().setAttribute(Attributes::CAREER, 40);
    Random::life().script({0.99});
    EXPECT_EQ(career.getBonusAmount(), 6000);
}

TEST_F(CareerTest, findsWorkAgainOneRankDown)
{
    Career& career = life.career();
    career.setJob(Occupation::ARCHITECT, 4, 9000); // the rank below begins at 5000
    career.leaveJob();
    life.gameTimeline().clearEventSchedule();
    goTo({2025, 0, 10});
    life.attributes().setAttribute(Attributes::CAREER, 50);
    life.attributes().setAttribute(Attributes::SOCIAL, 45);
    career.addNextJobOfferEvent();
    EXPECT_EQ(life.gameTimeline().schedule().front().date().text(), "2025-03-28"); // 2 months and 18 days

    Random::life().script({0.999});
    EXPECT_EQ(career.getNewPay(), 5500);
    career.foundNewJob();
    EXPECT_TRUE(career.isWorking());
    EXPECT_EQ(career.jobTitle(), "Registered Architect");
    EXPECT_EQ(career.salary(), 5500);
}

TEST_F(CareerTest, nobodyIsPromotedInAPartTimeJob)
{
    Career& career = life.career();
    goTo({2014, 5, 1});
    career.setJob(Occupation::TEACHER, 5, 6000);
    life.attributes().setAttribute(Attributes::CAREER, 100);
    career.setPartTimeJob(2);
    EXPECT_EQ(career.salary(), 624); // 600 a year before
    Random::life().script({0});
    career.performanceReview();
    EXPECT_EQ(career.jobTitle(), "Food Centre Cleaner");
    EXPECT_EQ(career.salary(), 630);
    career.setPartTimeJob(0);
    EXPECT_FALSE(career.isWorking());
    EXPECT_FALSE(Career::getPartTimeJobTitle(4));
}

TEST_F(CareerTest, countsYearsWithoutWork)
{
    for (int month = 0; month < 13; ++month)
        life.career().payday();
    EXPECT_EQ(life.career().yearsRetired(), 1);
}
