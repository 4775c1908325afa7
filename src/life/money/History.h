#pragma once
#include "life/money/HistoryRecord.h"

#include <utility>
#include <vector>

// What came in and went out in one month, in the order in which it was booked.
class HistoryMonth : public ILoadable {
public:
    explicit HistoryMonth(const Date& date = {});

    void addRecord(const HistoryRecord& record);

    const Date& date() const { return _date; } // the first of the month
    const std::vector<HistoryRecord>& records() const { return _records; }
    int total() const { return _total; }
    int totalIncome() const { return _totalIncome; }
    int totalExpense() const { return _totalExpense; }

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    Date _date;
    std::vector<HistoryRecord> _records;
    int _total = 0;
    int _totalIncome = 0;
    int _totalExpense = 0;
};

// Every dollar that ever went through the player's hands, month by month. Only
// the account writes here.
class History : public ILoadable {
public:
    void addRecord(const HistoryRecord& record);

    // None when nothing was booked in that month.
    const HistoryMonth* getRecords(int month, int year) const;
    std::pair<int, int> getTotalIncomeExpenseForYear(int year) const;

    void reset() override;
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    std::vector<HistoryMonth> _months;
};
