/*
 * Runs the player's working life: job, pay, promotion, retrenchment and the way back to work.
 * Ranks and their requirements come from a ladder table, looked up by occupation and rank.
 * payday() books each salary, while performanceReview() counts experience and ends in either a
 * promotion or a raise. Losing a job clears only the working flag; rank, title and salary stay,
 * since a new offer is derived from them. Changes are announced through signals after the fields
 * are set.
 */
#include "life/person/Career.h"

#include "base/Money.h"
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/Inflation.h"
#include "life/money/car/Cars.h"
#include "life/person/Attributes.h"
#include "life/person/Thoughts.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"
#include "life/tables/SystemData.h"
#include "life/words/IncomeTitle.h"

namespace {

struct PartTimeJob {
    const char* title;
    int salary; // in dollars of 2013
};

// The index is the id given to setPartTimeJob(). Entry 0 means not working.
constexpr PartTimeJob PART_TIME_JOBS[]{
    {"Do Nothing", 0}, {"Fastfood Crew", 450}, {"Food Centre Cleaner", 600}, {"School Janitor", 750}};

}

// One rank of the occupation's ladder, and what it takes to leave it upwards.
struct Career::Step {
    std::string title;
    int minExperience;
    int maxExperience; // from here on the promotion is certain
    int minSalary;
    int attributeRequirement;
};

// Goes from the occupation's id to its name, as the ladder table is keyed by name and rank. Gives
// nothing when there is no such row, which is how performanceReview() recognises the top rank.
std::optional<Career::Step> Career::stepOfLadder(int rank) const
{
    const std::string occupation
        = SystemData::getPropertyById(SystemData::OCCUPATIONS, _occupationId, SystemData::COL_NAME).text();
    const Record* row = SystemData::getObject(
        SystemData::CAREER_LADDERS, {{SystemData::COL_OCCUPATION_NAME, occupation}, {SystemData::COL_RANK, rank}});
    if (!row)
        return std::nullopt;
    const auto number = [row](const char* column) { return cellOf(*row, column).integer(); };
    return Step{cellOf(*row, SystemData::COL_RANK_TITLE).text(), number(SystemData::COL_MIN_EXPERIENCE),
        number(SystemData::COL_MAX_EXPERIENCE), number(SystemData::COL_MIN_SALARY),
        number(SystemData::COL_ATTRIBUTE_REQUIREMENT)};
}

// Puts the occupation name given to setJob() into a title that has the placeholder; without such a
// name the title stays as it is in the table.
std::string Career::titleOf(const Step& step) const
{
    return _othersOccupationName ? replaceAll(step.title, "<Occupation>", *_othersOccupationName) : step.title;
}

void Career::setJob(int occupationId, int rank, int salary, const std::optional<std::string>& occupationName)
{
    _othersOccupationName = occupationName;
    _salary = salary;
    _occupationId = occupationId;
    _rank = rank;
    _isWorking = true;
    const std::optional<Step> step = stepOfLadder(rank);
    // A rank without a row in the table leaves the title empty, but the job and its salary still
    // count.
    _jobTitle = step ? titleOf(*step) : "";
    jobUpdatedSignal.dispatch();
    checkSalary80k();
}

// An unknown id changes nothing. Occupation and rank of the former career are kept in either case,
// and with id 0 the former title and salary are too.
void Career::setPartTimeJob(int id)
{
    const std::optional<std::string> title = getPartTimeJobTitle(id);
    if (!title)
        return;
    _isWorking = id > 0;
    if (_isWorking) {
        _jobTitle = *title;
        // The table is in dollars of 2013, so the pay is fixed at the price level of the day the
        // job is taken.
        _salary = life().inflation().getInflatedAmount(PART_TIME_JOBS[id].salary);
    } else {
        _monthsRetired = 0;
    }
    jobUpdatedSignal.dispatch();
}

std::optional<std::string> Career::getPartTimeJobTitle(int id)
{
    const bool isKnown = id >= 0 && id < int(std::size(PART_TIME_JOBS));
    return isKnown ? std::optional<std::string>{PART_TIME_JOBS[id].title} : std::nullopt;
}

// Told by the title alone, since _occupationId still names the former career during a part-time
// job.
bool Career::isPartTime() const
{
    return std::any_of(std::begin(PART_TIME_JOBS), std::end(PART_TIME_JOBS),
        [this](const PartTimeJob& job) { return _jobTitle == job.title; });
}

void Career::payday()
{
    if (_isWorking) {
        life().account().addIncome({today(), IncomeTitle::getTitle(IncomeTitle::SALARY), _salary, Income::TYPE_SALARY});
    } else if (++_monthsRetired > 12) {
        _monthsRetired = 0;
        ++_yearsRetired;
    }
}

// Without a next rank, with too low a career meter or in a part-time job, only the raise at the
// end is left. Otherwise promotion is certain from maxExperience on and a matter of luck from
// minExperience on.
void Career::performanceReview()
{
    if (!_isWorking)
        return;
    ++_yearsExperience;
    const int career = life().attributes().getAttribute(Attributes::CAREER);
    const std::optional<Step> present = stepOfLadder(_rank);
    const std::optional<Step> next = stepOfLadder(_rank + 1);
    if (present && next && !isPartTime() && career >= present->attributeRequirement) {
        if (_yearsExperience >= present->maxExperience) {
            promote(*next, false);
            // promote() has already raised the salary and sent the signals; going on would raise
            // it twice.
            return;
        }
        // A fifth of the career meter: 50 gives 10, and a full meter gives 20.
        const int chance = int(career * 0.2);
        if (_yearsExperience >= present->minExperience && Utils::getRandomInt(0, 100) <= chance) {
            promote(*next, true);
            return;
        }
    }
    _salary = raised();
    payRaiseSignal.dispatch();
    checkSalary80k();
    jobUpdatedSignal.dispatch();
}

// Works out the new salary without storing it: 3000 with 2 percent gives 3060. Calculating in
// double keeps the fraction until it is rounded.
int Career::raised() const
{
    constexpr int SALARY_INCREMENT_MIN = 1, SALARY_INCREMENT_MAX = 2;
    const int percent = Utils::getRandomInt(SALARY_INCREMENT_MIN, SALARY_INCREMENT_MAX);
    return _salary + roundHalfUp(double(_salary) * percent / 100);
}

void Career::promote(const Step& next, bool isEarly)
{
    ++_rank;
    _jobTitle = titleOf(next);
    // The new rank's minimum counts only if it is more than an ordinary raise. With a minimum of
    // 4000, a salary of 3500 goes to 4000, while 4500 raised by 1 percent goes to 4545.
    _salary = std::max(next.minSalary, raised());
    promotedSignal.dispatch(isEarly);
    checkSalary80k();
    jobUpdatedSignal.dispatch();
}

// Fires once in a game, from a monthly salary of 6667 on: 6666 * 12 is 79992, 6667 * 12 is 80004.
void Career::checkSalary80k()
{
    if (_isSalary80kPerAnnumEventTriggered || _salary * 12.0 < 80000)
        return;
    // Set before the signal, so that a listener that leads back here does not fire it again.
    _isSalary80kPerAnnumEventTriggered = true;
    salary80kPerAnnumSignal.dispatch();
}

// One month's salary plus a random number of tenths, from a band chosen by the career meter. At 65
// the level is 2; outside banking that means 4 to 8 tenths, and 6 of them on 3000 make 4800.
int Career::getBonusAmount() const
{
    struct Band {
        int lowest;
        int highest;
    };
    constexpr Band BANKERS[]{{0, 5}, {5, 10}, {10, 15}, {15, 20}};
    constexpr Band OTHERS[]{{0, 4}, {4, 8}, {4, 8}, {8, 10}};
    const int career = life().attributes().getAttribute(Attributes::CAREER);
    const int level = career < 40 ? 0 : career < 60 ? 1 : career < 80 ? 2 : 3;
    const Band band = (_occupationId == Occupation::BANKER && !isPartTime() ? BANKERS : OTHERS)[level];
    const int tenths = Utils::getRandomInt(band.lowest, band.highest);
    return wholeDollars(_salary * (1 + tenths / 10.0));
}

int Career::getHourlyPay() const
{
    constexpr double HOURS_A_MONTH = 176;
    // A salary of 3520 makes 20 an hour.
    return roundHalfUp(_salary / HOURS_A_MONTH);
}

int Career::getTurnsGiven() const
{
    const bool hasCar = life().cars().numCarsOwn() > 0;
    int turns = 6;
    if (_isWorking) {
        // A part-timer is treated as OTHERS, or a former doctor cleaning a food centre would still
        // get 2 turns. Without work there are 6, and a car adds one in each case.
        switch (isPartTime() ? Occupation::OTHERS : _occupationId) {
        case Occupation::ACCOUNTANT:
        case Occupation::BANKER:
        case Occupation::ARCHITECT:
        case Occupation::LAWYER:
        case Occupation::DOCTOR: turns = 2; break;
        default: turns = 3; break;
        }
    }
    return turns + (hasCar ? 1 : 0);
}

// Title, rank and salary are left alone: returnToJob() resumes with them, and getNewPay() starts
// from them.
void Career::leaveJob()
{
    _isWorking = false;
    jobUpdatedSignal.dispatch();
}

void Career::retrench(int months)
{
    life().account().addIncome(
        {today(), IncomeTitle::getTitle(IncomeTitle::RETRENCH_PAYMENT), months * _salary, Income::TYPE_RETRENCHMENT});
    leaveJob();
}

void Career::returnToJob()
{
    Thoughts& thoughts = life().thoughts();
    thoughts.setTurnsLeft(0);
    thoughts.setTurnsReduced(0);
    _isWorking = true;
    _monthsRetired = 0;
    jobUpdatedSignal.dispatch();
}

// Draws an offer between the minimum of the rank below and 500 more, but not above the present
// salary. With a minimum of 3000, a salary of 4200 gives 3000 to 3500. A salary of 2800 lies below
// the minimum, so the outer max makes both ends 3000. Without a lower rank in the table, the offer
// is the present salary.
int Career::getNewPay()
{
    const std::optional<Step> lower = stepOfLadder(std::max(1, _rank - 1));
    const int lowest = lower ? lower->minSalary : _salary;
    _newPay = Utils::getRandomInt(lowest, std::max(lowest, std::min(_salary, lowest + 500)));
    return _newPay;
}

// Needs getNewPay() first, as the offer stored there becomes the salary. Each further call of it
// replaces the offer. The player starts one rank lower, but not below rank 1.
void Career::foundNewJob()
{
    _rank = std::max(1, _rank - 1);
    if (const std::optional<Step> step = stepOfLadder(_rank))
        _jobTitle = titleOf(*step);
    _salary = _newPay;
    returnToJob();
}

void Career::addNextJobOfferEvent()
{
    const int reputation
        = life().attributes().getAttribute(Attributes::CAREER) + life().attributes().getAttribute(Attributes::SOCIAL);
    // The better the career and social meters, the sooner an offer comes: both at 100 mean today,
    // a sum of 100 means 2.5 months, thus 2 months and 15 days, and both at 0 mean 5 months.
    const double months = (200 - reputation) / 40.0;
    const int wholeMonths = int(months);
    const Date date = today().plusMonths(wholeMonths).plusDays(int((months - wholeMonths) * 30));
    life().gameTimeline().addGameEvent(date, CommonEvents::ID_FOUND_NEW_JOB);
}

std::vector<OccupationData> Career::getOccupationListForSetJobDialog() const
{
    std::vector<OccupationData> occupations;
    for (int id = Occupation::TEACHER; id <= Occupation::OTHERS; ++id) {
        // Ids without data are left out, so the list can be shorter than the range, and a position
        // in it is not an id.
        if (const std::optional<OccupationData> occupation = Occupation::getData(id))
            occupations.push_back(*occupation);
    }
    return occupations;
}

void Career::reset()
{
    _jobTitle.clear();
    _othersOccupationName.reset();
    _salary = 0;
    _occupationId = 0;
    _rank = 0;
    _isWorking = false;
    // performanceReview() counts up before it compares, so the first review brings this to 0.
    _yearsExperience = -1;
    _headhuntUnlocked = false;
    _isSalary80kPerAnnumEventTriggered = false;
    _monthsRetired = 0;
    _yearsRetired = 0;
    _newPay = 0;
}

Tree Career::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "jobTitle", _jobTitle);
    saveVariable(tree, "othersOccupationName", _othersOccupationName);
    saveVariable(tree, "salary", _salary);
    saveVariable(tree, "occupationId", _occupationId);
    saveVariable(tree, "rank", _rank);
    saveVariable(tree, "isWorking", _isWorking);
    saveVariable(tree, "yearsExperience", _yearsExperience);
    saveVariable(tree, "headhuntUnlocked", _headhuntUnlocked);
    saveVariable(tree, "monthsRetired", _monthsRetired);
    saveVariable(tree, "yearsRetired", _yearsRetired);
    saveVariable(tree, "isSalary80kPerAnnumEventTriggered", _isSalary80kPerAnnumEventTriggered);
    return tree;
}

// Restores the fields without sending signals. The 80000 flag is among them, so the event is not
// repeated in a loaded game.
void Career::load(const Tree& tree)
{
    _jobTitle = loadVariable(tree, "jobTitle", _jobTitle);
    _othersOccupationName = loadVariable(tree, "othersOccupationName", _othersOccupationName);
    _salary = loadVariable(tree, "salary", _salary);
    _occupationId = loadVariable(tree, "occupationId", _occupationId);
    _rank = loadVariable(tree, "rank", _rank);
    _isWorking = loadVariable(tree, "isWorking", _isWorking);
    _yearsExperience = loadVariable(tree, "yearsExperience", _yearsExperience);
    _headhuntUnlocked = loadVariable(tree, "headhuntUnlocked", _headhuntUnlocked);
    _monthsRetired = loadVariable(tree, "monthsRetired", _monthsRetired);
    _yearsRetired = loadVariable(tree, "yearsRetired", _yearsRetired);
    _isSalary80kPerAnnumEventTriggered
        = loadVariable(tree, "isSalary80kPerAnnumEventTriggered", _isSalary80kPerAnnumEventTriggered);
}
