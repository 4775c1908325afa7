#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"
#include "life/money/tax/IncomeTaxRecord.h"

#include <map>
#include <string>
#include <vector>

// One line of the tax form, as the player reads it.
struct IncomeTaxItem {
    std::string title;
    int amount = 0;
};

// The yearly income tax: what was earned last year, less the reliefs, by the
// bands of the law. Paying is the player's business: at once or in installments.
class IncomeTax : public ILoadable, public IncomeTaxLine {
public:
    // From the fourth time on, the tax is paid without filling in the form.
    static constexpr int TIMES_MANUAL = 3;

    static constexpr int TYPE_DONATION = 0;
    static constexpr int TYPE_SPOUSE = 1;
    static constexpr int TYPE_CHILD = 2;
    static constexpr int TYPE_WORKING_MOTHER = 3;

    void addRecord(const IncomeTaxRecord& record);

    // Works out the whole form and tells the player of reliefs that are new.
    // For the rest of the day all figures stay as they were worked out here.
    void update(int year);

    IncomeTaxItem getItem(const std::string& line, int year);
    int getTotalIncome(int year);
    int getTotalDonations(int year);
    int getTotalReliefs(int year);
    int getTotalChargeable(int year); // below 0 when reliefs exceed the income
    int getTaxPayable(int year);
    int getRebates(int year);
    int getNetPayable(int year);
    int getReliefAmount(int type);

    void setInstallmentAmount(int amount); // for the next twelve months
    void endOfMonth();

    int timesShown() const { return _timesShown; }
    void setTimesShown(int times) { _timesShown = times; }

    static bool hasBlurbMessage(const std::string& title); // the line with that title is explained

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    bool isUpToDate() const;
    int workOut(const std::string& line, int year);
    int workingMothersRelief() const;
    int sumOfRecords(const std::string& line, int year) const;
    void noticeRelief(const std::string& line, int amount);
    void clearRecords(int year);

    int _timesShown = 0;
    int _installmentAmount = 0;
    int _installmentMonths = 0;
    bool _isDonationReliefShown = false;
    bool _isSpouseReliefShown = false;
    bool _isChildReliefShown = false;
    bool _isWorkingMotherReliefShown = false;
    std::vector<IncomeTaxRecord> _records;

    // What was last worked out; not kept in a save.
    int _totalIncome = 0;
    int _totalDonations = 0;
    int _totalReliefs = 0;
    int _totalChargeable = 0;
    int _taxPayable = 0;
    std::map<std::string, int> _cacheValues;
    std::vector<int> _newReliefs;
    Date _lastUpdated;
};
