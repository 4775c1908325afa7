#pragma once
#include "base/Date.h"
#include "life/ILoadable.h"

#include <optional>
#include <string>

class Expense;

// One line of the player's money history: what came in is positive, what went
// out negative.
class HistoryRecord : public ILoadable {
public:
    HistoryRecord() = default;
    static HistoryRecord createExpenseRecord(const Expense& expense);
    static HistoryRecord createRecord(const Date& date, const std::string& title, int amount);

    const Date& date() const { return _date; }
    std::string title() const { return _title.value_or(""); }
    int amount() const { return _amount; }
    std::string dateString() const; // 05 JUN '14

    void reset() override { *this = {}; }
    Tree save() const override;
    void load(const Tree& tree) override;

private:
    Date _date;
    std::optional<std::string> _title;
    int _amount = 0;
};
