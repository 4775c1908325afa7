/*
 * Turns the text cells of a dialog row into flags, numbers and amounts of money. The table's name
 * picks a column list, and a column's position in that list is the position of its cell. amount()
 * builds on this for money: it reads a number or a script expression, rounds it and applies
 * inflation if the row asks for it.
 */
#include "life/questions/DialogData.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Inflation.h"
#include "life/money/RecurringExpense.h"
#include "life/money/car/Cars.h"
#include "life/script/ScriptParser.h"

// The columns of each table, in their order.
const std::vector<DialogData::Column>& DialogData::columnsOf(const std::string& table)
{
    // The order here must match the cells of the table's rows; a column out of place shifts the
    // meaning of those after it.
    static const std::vector<Column> OK{
        ID, SHOW_BACK_BUTTON, BEFORE_INIT, AFTER_INIT, ON_OK, ON_BACK, COST, APPLY_INFLATION};
    static const std::vector<Column> YES_NO{ID, BEFORE_INIT, AFTER_INIT, ON_OK, ON_BACK, COST, APPLY_INFLATION};
    static const std::vector<Column> SCRUBBER{
        ID, SHOW_BACK_BUTTON, MIN, MAX, STEP, DEFAULT, APPLY_INFLATION, RECURRING_EXPENSE, ON_OK, SCRUBBER_CIRCLE};
    static const std::vector<Column> SCRUBBER_CUSTOM{ID, SHOW_BACK_BUTTON, BEFORE_INIT, SCRUBBER_CIRCLE, MIN, POINT_1,
        POINT_2, MAX, STEP, DEFAULT, APPLY_INFLATION, RECURRING_EXPENSE, CATEGORY_1, CATEGORY_2, CATEGORY_3, ON_OK};
    static const std::vector<Column> MCQ{ID, CONTINUE_ON_TRIGGER, FONT_SIZE, TITLES, ON_CHOICE_1, ON_CHOICE_2,
        ON_CHOICE_3, ON_CHOICE_4, COST, APPLY_INFLATION};
    static const std::vector<Column> EMPTY{ID, ON_OK};
    // A name that isn't listed, "YesNo" among them, gets the YES_NO columns.
    return table == "Ok"            ? OK
        : table == "Scrubber"       ? SCRUBBER
        : table == "ScrubberCustom" ? SCRUBBER_CUSTOM
        : table == "Mcq"            ? MCQ
        : table == "Empty"          ? EMPTY
                                    : YES_NO;
}

DialogData::DialogData(std::vector<std::string> cells, std::string table)
    : _cells(std::move(cells))
    , _table(std::move(table))
    , _columns(&columnsOf(_table))
{
}

const std::string& DialogData::cell(Column column) const
{
    static const std::string NOTHING;
    // For a column that the table lacks, find() gives the end and place equals the list's size.
    // The test against both sizes also covers a row with fewer cells than columns.
    const auto place = std::size_t(std::find(_columns->begin(), _columns->end(), column) - _columns->begin());
    return place < std::min(_columns->size(), _cells.size()) ? _cells[place] : NOTHING;
}

bool DialogData::isTrue(Column column) const
{
    return ScriptParser::parseBoolean(cell(column));
}

int DialogData::number(Column column) const
{
    return wholeDollars(toNumber(cell(column)));
}

int DialogData::amount(Column column, int step) const
{
    const std::string& text = cell(column);
    if (text.empty())
        return 0;
    const double number = toNumber(text);
    // Text that isn't a number arrives as NaN and is resolved as a script expression. Rounding
    // comes before inflation.
    const int amount = wholeDollars(std::isnan(number) ? ScriptParser::resolveExpression(text).number() : number);
    return applyInflation() ? life().inflation().getInflatedAmount(amount, step) : amount;
}

int DialogData::min() const
{
    // Who drives need not take the bus.
    if (recurringExpenseId() == RecurringExpense::ID_TRANSPORT && life().cars().numCarsOwn() > 0)
        return 0;
    return amount(MIN, step());
}

const std::string& DialogData::onChoice(int choice) const
{
    static const std::string NOTHING;
    // Choice 3 gives ON_CHOICE_1 + 2, which is ON_CHOICE_3; 0 or 5 gives the empty text.
    return choice >= 1 && choice <= 4 ? cell(Column(ON_CHOICE_1 + choice - 1)) : NOTHING;
}
