/*
 * Keeps dated records of income, donations and reliefs and turns one year of them into a tax
 * assessment. Records gather through addRecord(); update() then works out lines and totals, drops
 * old records and raises events for reliefs the player has not heard of. The getters compare
 * _lastUpdated with today: when it differs they compute again, otherwise they hand back what is
 * stored. Paying by the month is a separate path, started by setInstallmentAmount() and counted
 * down by endOfMonth().
 */
#include "life/money/tax/IncomeTax.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/money/tax/IncomeTaxText.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Player.h"
#include "life/save/Variables.h"
#include "life/story/CommonEvents.h"

namespace {

constexpr int CHILD_RELIEF = 4000;
constexpr int CHILD_RELIEF_AGE = 16; // ends on this birthday's year

// The record types that getTotalIncome() adds up. A type left out, such as BIZ_PARTNERSHIP or
// INCOME_NON_TAXABLE, adds nothing to the taxable total.
const char* const TAXED_INCOMES[] = {
    IncomeTax::EMPLOYMENT_INCOME_SALARY,
    IncomeTax::EMPLOYMENT_INCOME_BONUS,
    IncomeTax::EMPLOYMENT_INCOME_DIRECTOR_FEE,
    IncomeTax::EMPLOYMENT_INCOME_COMMISION,
    IncomeTax::EMPLOYMENT_INCOME_OTHERS,
    IncomeTax::OTHER_INCOME_DIVIDENDS,
    IncomeTax::OTHER_INCOME_INTEREST,
    IncomeTax::OTHER_INCOME_RENT,
    IncomeTax::OTHER_INCOME_ROYALTY,
    IncomeTax::OTHER_INCOME_OTHER,
};

const char* const RELIEFS[] = {
    IncomeTax::RELIEF_EARNED_INCOME,
    IncomeTax::RELIEF_SPOUSE_RELIEF,
    IncomeTax::RELIEF_CHILD_RELIEF,
    IncomeTax::RELIEF_WORKING_MOTHER,
    IncomeTax::RELIEF_PARENT_RELIEF,
    IncomeTax::RELIEF_CPF_RELIEF,
    IncomeTax::RELIEF_DONATION,
};

// Above its limit a band takes its percentage, on top of the tax on all below.
struct TaxBand {
    int limit;
    // The tax on exactly limit dollars. It must agree with the bands beneath: 550 at 40000 is 200
    // plus 3.5% of the 10000 above 30000.
    int taxBelow;
    double percent;
};

// Highest limit first, because taxOn() stops at the first band whose limit is exceeded. In
// ascending order everything above 20000 would be taxed at 2%.
constexpr TaxBand BANDS[] = {
    {320000, 42350, 20},
    {200000, 20750, 18},
    {160000, 13950, 17},
    {120000, 7950, 15},
    {80000, 3350, 11.5},
    {40000, 550, 7},
    {30000, 200, 3.5},
    {20000, 0, 2},
};

// For 50000 the 40000 band is the first one exceeded, giving 550 + 10000 * 7% = 1250. Exactly
// 20000, or a negative amount when reliefs exceed income, passes all bands and gives 0.
int taxOn(int chargeable)
{
    for (const TaxBand& band : BANDS) {
        if (chargeable > band.limit)
            return band.taxBelow + wholeDollars((chargeable - band.limit) * (band.percent / 100));
    }
    return 0;
}

int earnedIncomeRelief(int age)
{
    // The steps fall on the birthdays: 54 still gets 1000, 55 to 59 get 6000, and 60 gets 8000.
    return age < 55 ? 1000 : age < 60 ? 6000 : 8000;
}

}

void IncomeTax::addRecord(const IncomeTaxRecord& record)
{
    _records.push_back(record);
}

// Drops the records of the given year and of those before it. The stable sort leaves the remaining
// ones in date order, with records of the same day in the order they were added.
void IncomeTax::clearRecords(int year)
{
    std::stable_sort(_records.begin(), _records.end(),
        [](const IncomeTaxRecord& a, const IncomeTaxRecord& b) { return a.date() < b.date(); });
    std::erase_if(_records, [&](const IncomeTaxRecord& record) { return record.date().year() <= year; });
}

void IncomeTax::update(int year)
{
    // The lines come first: the totals add up what is noted here.
    for (const char* line : {EMPLOYMENT_INCOME_SALARY, EMPLOYMENT_INCOME_BONUS, EMPLOYMENT_INCOME_OTHERS,
             RELIEF_EARNED_INCOME, RELIEF_SPOUSE_RELIEF, RELIEF_CHILD_RELIEF, RELIEF_WORKING_MOTHER,
             RELIEF_PARENT_RELIEF, RELIEF_CPF_RELIEF, RELIEF_DONATION, DONATION_CHARITY})
        getItem(line, year);
    getTotalIncome(year);
    getTotalDonations(year);
    getTotalReliefs(year);
    // Until _lastUpdated is set below, this goes back through income and reliefs itself instead of
    // using the stored totals.
    getTotalChargeable(year);
    getTaxPayable(year);

    // Assessing 2014 drops 2012 and earlier, so the assessed year and the one before it stay on
    // record.
    clearRecords(year - 2);
    // Must come after the totals: with today's date already set, the getters would return their
    // old values instead of computing.
    _lastUpdated = today();

    for (const int type : _newReliefs)
        life().gameTimeline().addNextEvent(CommonEvents::ID_INCOME_TAX_RELIEF, type);
    _newReliefs.clear();
}

// Entries are keyed by the line alone, so on a day that is already worked out the year plays no
// part for a line in the cache. Every call also passes through noticeRelief(), so merely reading a
// relief can queue it for the next update().
IncomeTaxItem IncomeTax::getItem(const std::string& line, int year)
{
    if (!isUpToDate() || !_cacheValues.count(line))
        _cacheValues[line] = workOut(line, year);
    const int amount = _cacheValues[line];
    noticeRelief(line, amount);
    return {IncomeTaxText::getText(line), amount};
}

bool IncomeTax::isUpToDate() const
{
    return today() == _lastUpdated;
}

// The year matters only for what is summed from records. Age, marriage, children and salary are
// read as they stand at the time of the call.
int IncomeTax::workOut(const std::string& line, int year)
{
    const Player& player = life().player();
    if (line == EMPLOYMENT_INCOME_SALARY || line == EMPLOYMENT_INCOME_BONUS || line == EMPLOYMENT_INCOME_OTHERS
        || line == RELIEF_CPF_RELIEF)
        return sumOfRecords(line, year);
    if (line == RELIEF_EARNED_INCOME)
        return earnedIncomeRelief(player.age());
    if (line == RELIEF_SPOUSE_RELIEF)
        return player.isMarried() && (!player.isSpouseWorking() || player.annualSalary() <= 4000) ? 2000 : 0;
    if (line == RELIEF_CHILD_RELIEF)
        return CHILD_RELIEF * life().kids().getNumKidsBelowAge(CHILD_RELIEF_AGE);
    if (line == RELIEF_WORKING_MOTHER)
        return workingMothersRelief();
    // Each dollar given counts two and a half times: 100 donated brings a relief of 250.
    if (line == RELIEF_DONATION)
        return wholeDollars(getTotalDonations(year) * 2.5);
    if (line == DONATION_CHARITY)
        return getTotalDonations(year);
    // Lines without a rule above, such as RELIEF_PARENT_RELIEF, come to 0.
    return 0;
}

int IncomeTax::workingMothersRelief() const
{
    if (life().player().isMale() || !life().career().isWorking())
        return 0;
    const int salary = life().player().annualSalary();
    int relief = 0, position = 0;
    for (const Kid& kid : life().kids().getKids()) {
        // The rate follows the child's place in getKids(), and older children keep their place. On
        // a salary of 60000 with children of 17, 10 and 5, the first adds nothing, the second 20%
        // = 12000 and the third 25% = 15000, together 27000.
        const int percent = position == 0 ? 15 : position == 1 ? 20 : 25;
        ++position;
        if (kid.age() < CHILD_RELIEF_AGE)
            relief += std::min(50000, roundHalfUp(salary * (percent / 100.0)));
    }
    // Each child's share is capped at 50000 above; here the sum is also held to a year's salary.
    return std::min(relief, salary);
}

int IncomeTax::sumOfRecords(const std::string& line, int year) const
{
    int sum = 0;
    for (const IncomeTaxRecord& record : _records) {
        if (record.type() == line && record.date().year() == year)
            sum += record.amount();
    }
    return sum;
}

// Queues a relief the first time it comes to more than 0. The flags are saved, so it is not queued
// again after loading.
void IncomeTax::noticeRelief(const std::string& line, int amount)
{
    // The player hears of donations first, then of the family.
    const auto notice = [&](const char* relief, bool& isShown, int type) {
        if (line != relief || amount <= 0 || isShown)
            return;
        isShown = true;
        // Family reliefs go to the front and donations to the end. With all four new, update()
        // ends up with 3, 2, 1, 0, so the donation is the last one handed to addNextEvent().
        _newReliefs.insert(type == TYPE_DONATION ? _newReliefs.end() : _newReliefs.begin(), type);
    };
    notice(RELIEF_DONATION, _isDonationReliefShown, TYPE_DONATION);
    notice(RELIEF_SPOUSE_RELIEF, _isSpouseReliefShown, TYPE_SPOUSE);
    notice(RELIEF_CHILD_RELIEF, _isChildReliefShown, TYPE_CHILD);
    notice(RELIEF_WORKING_MOTHER, _isWorkingMotherReliefShown, TYPE_WORKING_MOTHER);
}

int IncomeTax::getTotalIncome(int year)
{
    if (!isUpToDate()) {
        _totalIncome = 0;
        for (const char* line : TAXED_INCOMES)
            _totalIncome += sumOfRecords(line, year);
    }
    return _totalIncome;
}

int IncomeTax::getTotalDonations(int year)
{
    if (!isUpToDate())
        _totalDonations = sumOfRecords(DONATION_CHARITY, year);
    return _totalDonations;
}

int IncomeTax::getTotalReliefs(int year)
{
    if (!isUpToDate()) {
        _totalReliefs = 0;
        for (const char* line : RELIEFS)
            _totalReliefs += getItem(line, year).amount;
    }
    return _totalReliefs;
}

int IncomeTax::getTotalChargeable(int year)
{
    if (!isUpToDate())
        _totalChargeable = getTotalIncome(year) - getTotalReliefs(year);
    return _totalChargeable;
}

int IncomeTax::getTaxPayable(int year)
{
    if (!isUpToDate())
        _taxPayable = taxOn(getTotalChargeable(year));
    return _taxPayable;
}

int IncomeTax::getRebates(int)
{
    return 0;
}

int IncomeTax::getNetPayable(int year)
{
    return std::max(0, getTaxPayable(year) - getRebates(year));
}

// The child amount is for one child, while the other two are the whole relief for last year.
// Donations fall under the default and give 0.
int IncomeTax::getReliefAmount(int type)
{
    const int lastYear = today().year() - 1;
    switch (type) {
    case TYPE_SPOUSE: return getItem(RELIEF_SPOUSE_RELIEF, lastYear).amount;
    case TYPE_CHILD: return CHILD_RELIEF;
    case TYPE_WORKING_MOTHER: return getItem(RELIEF_WORKING_MOTHER, lastYear).amount;
    default: return 0;
    }
}

// A second call replaces the amount and starts the twelve months anew.
void IncomeTax::setInstallmentAmount(int amount)
{
    _installmentAmount = amount;
    _installmentMonths = 12;
    life().lifestyle().setExpense(RecurringExpense::ID_INCOME_TAX_INSTALLMENT, amount);
}

void IncomeTax::endOfMonth()
{
    // The twelfth call brings the count to 0 and ends the expense; from then on the first test
    // keeps later months from doing anything.
    if (_installmentMonths > 0 && --_installmentMonths == 0)
        life().lifestyle().payOff(RecurringExpense::ID_INCOME_TAX_INSTALLMENT, _installmentAmount);
}

// Takes the title shown on the form, not the id of the line.
bool IncomeTax::hasBlurbMessage(const std::string& title)
{
    return !IncomeTaxText::getBlurbMessage(title).empty();
}

// Also clears the cache, the queued notices and the flags, so reliefs are announced anew in the
// next game.
void IncomeTax::reset()
{
    *this = {};
}

Tree IncomeTax::save() const
{
    Tree tree = Tree::object();
    saveVariable(tree, "installmentAmount", _installmentAmount);
    saveVariable(tree, "installmentMonths", _installmentMonths);
    saveVariable(tree, "timesShown", _timesShown);
    if (!_records.empty())
        tree["records"] = saveList(_records, [](const IncomeTaxRecord& record) { return record.save(); });
    saveVariable(tree, "isDonationReliefShown", _isDonationReliefShown);
    saveVariable(tree, "isSpouseReliefShown", _isSpouseReliefShown);
    saveVariable(tree, "isChildReliefShown", _isChildReliefShown);
    saveVariable(tree, "isWorkingMotherReliefShown", _isWorkingMotherReliefShown);
    return tree;
}

void IncomeTax::load(const Tree& tree)
{
    // Needed because the records are appended below: without it they would be added to those
    // already held.
    reset();
    _installmentAmount = loadVariable(tree, "installmentAmount", _installmentAmount);
    _installmentMonths = loadVariable(tree, "installmentMonths", _installmentMonths);
    _timesShown = loadVariable(tree, "timesShown", _timesShown);
    loadList(branch(tree, "records"), [this](const Tree& record) { _records.emplace_back().load(record); });
    _isDonationReliefShown = loadVariable(tree, "isDonationReliefShown", _isDonationReliefShown);
    _isSpouseReliefShown = loadVariable(tree, "isSpouseReliefShown", _isSpouseReliefShown);
    _isChildReliefShown = loadVariable(tree, "isChildReliefShown", _isChildReliefShown);
    _isWorkingMotherReliefShown = loadVariable(tree, "isWorkingMotherReliefShown", _isWorkingMotherReliefShown);
}
