#pragma once
#include "life/story/TextTable.h"

// A row of a dialog table: what the dialog costs, between which amounts it lets
// the player choose, and what its buttons do. A column that the row's table
// lacks reads as empty, false or 0.
class DialogData {
public:
    DialogData(std::vector<std::string> cells, std::string table);

    const std::string& type() const { return _table; } // the table: "YesNo"
    const std::string& id() const;

    bool showBackButton() const;
    const std::string& beforeInit() const;
    const std::string& afterInit() const;
    const std::string& onOk() const;
    const std::string& onYes() const { return onOk(); }
    const std::string& onBack() const;
    const std::string& onNo() const { return onBack(); }

    // Amounts are those of today's prices.
    bool isCostCellEmpty() const;
    int cost() const;
    bool applyInflation() const;
    int min() const;
    int point1() const;
    int point2() const;
    int max() const;
    int step() const;
    int defaultValue() const;

    const std::string& recurringExpenseId() const; // may hold "<data>"
    const std::string& scrubberCircle() const;
    const std::string& category1() const;
    const std::string& category2() const;
    const std::string& category3() const;

    bool continueOnTrigger() const;
    int fontSize() const;
    const std::string& titles() const; // "[Pay Full], [12-month installment]"
    const std::string& onChoice(int choice) const; // from 1 to 4

private:
    enum Column : int;
    static const std::vector<Column>& columnsOf(const std::string& table);
    const std::string& cell(Column column) const;
    int amount(const std::string& cell, int step) const;

    std::vector<std::string> _cells;
    std::string _table;
    const std::vector<Column>* _columns;
};
