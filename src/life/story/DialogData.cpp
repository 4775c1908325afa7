/*
 * Reads one row of a dialog table by column name rather than by position. The constructor picks
 * the column list that fits the table, cell() finds a column's place in it, and the getters turn
 * that text into a flag, an amount or a script for others to run. Amounts are worked out anew at
 * each call, so they follow inflation and the state of the life.
 */
#include "life/story/DialogData.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Cars.h"
#include "life/money/Inflation.h"
#include "life/money/RecurringExpense.h"
#include "life/story/ScriptParser.h"

// These numbers are only keys. Where a column stands in a row is settled by the lists in
// columnsOf().
enum DialogData::Column : int {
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
    // The four choices must stay side by side and in order, because onChoice() counts on from the
    // first.
    ON_CHOICE_1,
    ON_CHOICE_2,
    ON_CHOICE_3,
    ON_CHOICE_4,
};

// The columns of each table, in their order.
const std::vector<DialogData::Column>& DialogData::columnsOf(const std::string& table)
{
    // Static, so that the pointer each DialogData keeps to its list stays valid, also in copies.
    static const std::vector<Column> OK{
        ID, SHOW_BACK_BUTTON, BEFORE_INIT, AFTER_INIT, ON_OK, ON_BACK, COST, APPLY_INFLATION};
    static const std::vector<Column> YES_NO{ID, BEFORE_INIT, AFTER_INIT, ON_OK, ON_BACK, COST, APPLY_INFLATION};
    static const std::vector<Column> SCRUBBER{
        ID, SHOW_BACK_BUTTON, MIN, MAX, STEP, DEFAULT, APPLY_INFLATION, RECURRING_EXPENSE, ON_OK};
    static const std::vector<Column> SCRUBBER_CUSTOM{ID, SHOW_BACK_BUTTON, BEFORE_INIT, SCRUBBER_CIRCLE, MIN, POINT_1,
        POINT_2, MAX, STEP, DEFAULT, APPLY_INFLATION, RECURRING_EXPENSE, CATEGORY_1, CATEGORY_2, CATEGORY_3, ON_OK};
    static const std::vector<Column> MCQ{ID, CONTINUE_ON_TRIGGER, FONT_SIZE, TITLES, ON_CHOICE_1, ON_CHOICE_2,
        ON_CHOICE_3, ON_CHOICE_4, COST, APPLY_INFLATION};
    static const std::vector<Column> EMPTY{ID, ON_OK};
    // A name that is not listed is read as a yes-or-no table, without any warning.
    return table == "Ok"            ? OK
        : table == "Scrubber"       ? SCRUBBER
        : table == "ScrubberCustom" ? SCRUBBER_CUSTOM
        : table == "Mcq"            ? MCQ
        : table == "Empty"          ? EMPTY
                                    : YES_NO;
}

// The list is chosen from _table, not from the parameter, which has been moved from by then.
// _table must therefore be declared before _columns in the class.
DialogData::DialogData(std::vector<std::string> cells, std::string table)
    : _cells(std::move(cells)), _table(std::move(table)), _columns(&columnsOf(_table))
{
}

const std::string& DialogData::cell(Column column) const
{
    static const std::string NOTHING;
    // COST is at place 6 in an "Ok" row and at 5 in a yes-or-no row. A column the table lacks gets
    // the list's size as its place and so reads as empty, as does a cell missing from a short row.
    const auto place = std::size_t(std::find(_columns->begin(), _columns->end(), column) - _columns->begin());
    return place < std::min(_columns->size(), _cells.size()) ? _cells[place] : NOTHING;
}

int DialogData::amount(const std::string& cell, int step) const
{
    if (cell.empty())
        return 0;
    const double number = toNumber(cell);
    // A cell that is no plain number is resolved as an expression. Fractions are dropped before
    // inflation is applied, not after.
    const int amount = wholeDollars(std::isnan(number) ? ScriptParser::resolveExpression(cell).number() : number);
    return applyInflation() ? life().inflation().getInflatedAmount(amount, step) : amount;
}

const std::string& DialogData::id() const { return cell(ID); }

bool DialogData::showBackButton() const { return ScriptParser::parseBoolean(cell(SHOW_BACK_BUTTON)); }
const std::string& DialogData::beforeInit() const { return cell(BEFORE_INIT); }
const std::string& DialogData::afterInit() const { return cell(AFTER_INIT); }
const std::string& DialogData::onOk() const { return cell(ON_OK); }
const std::string& DialogData::onBack() const { return cell(ON_BACK); }

// Tells an empty cell from a cost of 0, since cost() gives 0 for both.
bool DialogData::isCostCellEmpty() const { return cell(COST).empty(); }
int DialogData::cost() const { return amount(cell(COST), 1); }
bool DialogData::applyInflation() const { return ScriptParser::parseBoolean(cell(APPLY_INFLATION)); }

int DialogData::min() const
{
    // Who drives need not take the bus.
    if (recurringExpenseId() == RecurringExpense::ID_TRANSPORT && life().cars().numCarsOwn() > 0)
        return 0;
    // The step goes along, so that the inflated amount is worked out with the scrubber's own step.
    return amount(cell(MIN), step());
}

int DialogData::point1() const { return amount(cell(POINT_1), step()); }
int DialogData::point2() const { return amount(cell(POINT_2), step()); }
int DialogData::max() const { return amount(cell(MAX), step()); }
// Read as a plain number, with neither expressions nor inflation.
int DialogData::step() const { return wholeDollars(toNumber(cell(STEP))); }
int DialogData::defaultValue() const { return amount(cell(DEFAULT), step()); }

const std::string& DialogData::recurringExpenseId() const { return cell(RECURRING_EXPENSE); }
const std::string& DialogData::scrubberCircle() const { return cell(SCRUBBER_CIRCLE); }
const std::string& DialogData::category1() const { return cell(CATEGORY_1); }
const std::string& DialogData::category2() const { return cell(CATEGORY_2); }
const std::string& DialogData::category3() const { return cell(CATEGORY_3); }

bool DialogData::continueOnTrigger() const { return ScriptParser::parseBoolean(cell(CONTINUE_ON_TRIGGER)); }
int DialogData::fontSize() const { return wholeDollars(toNumber(cell(FONT_SIZE))); }
const std::string& DialogData::titles() const { return cell(TITLES); }

const std::string& DialogData::onChoice(int choice) const
{
    static const std::string NOTHING;
    // Choice 3 becomes ON_CHOICE_1 + 2, which is ON_CHOICE_3. The range check keeps 0 or 5 from
    // reaching a neighbouring column or none.
    return choice >= 1 && choice <= 4 ? cell(Column(ON_CHOICE_1 + choice - 1)) : NOTHING;
}
