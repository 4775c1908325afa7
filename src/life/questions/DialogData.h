/*
 * Gives typed access to a row of text cells by named column. The public getters hand a Column to
 * cell(), isTrue(), number() or amount(), which find its place in the list for the row's own
 * table, so callers needn't know the layout. Values are worked out anew at each call, so an amount
 * follows the inflation, the script values and the cars of the moment.
 */
#pragma once
#include "life/tables/TextTable.h"

// A row of a dialog table: what the dialog costs, between which amounts it lets
// the player choose, and what its buttons do. A column that the row's table
// lacks reads as empty, false or 0.
class DialogData {
public:
    DialogData(std::vector<std::string> cells, std::string table);

    const std::string& type() const { return _table; } // the table: "YesNo"
    const std::string& id() const { return cell(ID); }

    bool showBackButton() const { return isTrue(SHOW_BACK_BUTTON); }
    const std::string& beforeInit() const { return cell(BEFORE_INIT); }
    const std::string& afterInit() const { return cell(AFTER_INIT); }
    const std::string& onOk() const { return cell(ON_OK); }
    // A yes is stored as the OK action, and a no below as the back action, so both kinds of dialog
    // share their columns.
    const std::string& onYes() const { return onOk(); }
    const std::string& onBack() const { return cell(ON_BACK); }
    const std::string& onNo() const { return onBack(); }

    // Amounts are those of today's prices.
    bool isCostCellEmpty() const { return cell(COST).empty(); }
    // An empty cell costs 0 too; isCostCellEmpty() tells it from a written 0.
    int cost() const { return amount(COST, 1); }
    bool applyInflation() const { return isTrue(APPLY_INFLATION); }
    int min() const;
    int point1() const { return amount(POINT_1, step()); }
    int point2() const { return amount(POINT_2, step()); }
    int max() const { return amount(MAX, step()); }
    // Read as a plain number: it isn't inflated itself, but goes along when the other amounts of
    // the row are.
    int step() const { return number(STEP); }
    int defaultValue() const { return amount(DEFAULT, step()); }

    const std::string& recurringExpenseId() const { return cell(RECURRING_EXPENSE); } // may hold "<data>"
    const std::string& scrubberCircle() const { return cell(SCRUBBER_CIRCLE); }
    const std::string& category1() const { return cell(CATEGORY_1); }
    const std::string& category2() const { return cell(CATEGORY_2); }
    const std::string& category3() const { return cell(CATEGORY_3); }

    bool continueOnTrigger() const { return isTrue(CONTINUE_ON_TRIGGER); }
    int fontSize() const { return number(FONT_SIZE); }
    const std::string& titles() const { return cell(TITLES); } // "[Pay Full], [12-month installment]"
    const std::string& onChoice(int choice) const; // from 1 to 4

private:
    // These values are names, not positions in a row; columnsOf() gives the positions. ON_CHOICE_1
    // to ON_CHOICE_4 must stay consecutive, as onChoice() counts on from the first.
    enum Column {
        ID,
        SHOW_BACK_BUTTON,
        BEFORE_INIT,
        AFTER_INIT,
        ON_OK,
        ON_BACK,
        COST,
        APPLY_INFLATION,
        MIN,
        POINT_1,
        POINT_2,
        MAX,
        STEP,
        DEFAULT,
        RECURRING_EXPENSE,
        SCRUBBER_CIRCLE,
        CATEGORY_1,
        CATEGORY_2,
        CATEGORY_3,
        CONTINUE_ON_TRIGGER,
        FONT_SIZE,
        TITLES,
        ON_CHOICE_1,
        ON_CHOICE_2,
        ON_CHOICE_3,
        ON_CHOICE_4,
    };
    static const std::vector<Column>& columnsOf(const std::string& table);

    // The reference points into this row or to a lasting empty string, so it mustn't outlive the
    // object.
    const std::string& cell(Column column) const;
    bool isTrue(Column column) const;
    int number(Column column) const;
    int amount(Column column, int step) const;

    std::vector<std::string> _cells;
    std::string _table;
    // Points to a static list in columnsOf(), so copies can share it. It is declared after _table
    // because the constructor looks it up by _table, and members are initialised in order of
    // declaration.
    const std::vector<Column>* _columns;
};
