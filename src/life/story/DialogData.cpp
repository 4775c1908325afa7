#include "life/story/DialogData.h"

#include "base/Money.h"
#include "life/GameManager.h"
#include "life/money/Cars.h"
#include "life/money/Inflation.h"
#include "life/money/RecurringExpense.h"
#include "life/story/ScriptParser.h"

enum DialogData::Column : int {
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

namespace {

// In which cell a table keeps what; -1 for what it doesn't have.
using Columns = std::vector<int>;

const Columns& columnsOf(const std::string& table)
{
    constexpr int NO = -1;
    static const Columns OK{1, 2, 3, 4, 5, 6, 7};
    static const Columns YES_NO{NO, 1, 2, 3, 4, 5, 6};
    static const Columns SCRUBBER{1, NO, NO, 8, NO, NO, 6, 2, NO, NO, 3, 4, 5, 7};
    static const Columns SCRUBBER_CUSTOM{1, 2, NO, 15, NO, NO, 10, 4, 5, 6, 7, 8, 9, 11, 3, 12, 13, 14};
    static const Columns MCQ{
        NO, NO, NO, NO, NO, 8, 9, NO, NO, NO, NO, NO, NO, NO, NO, NO, NO, NO, 1, 2, 3, 4, 5, 6, 7};
    static const Columns EMPTY{NO, NO, NO, 1};
    return table == "Ok"          ? OK
        : table == "Scrubber"       ? SCRUBBER
        : table == "ScrubberCustom" ? SCRUBBER_CUSTOM
        : table == "Mcq"            ? MCQ
        : table == "Empty"          ? EMPTY
                                    : YES_NO;
}

}

DialogData::DialogData(std::vector<std::string> cells, std::string table)
    : _cells(std::move(cells)), _table(std::move(table)), _columns(&columnsOf(_table))
{
}

const std::string& DialogData::cell(int column) const
{
    static const std::string EMPTY;
    return column >= 0 && column < int(_cells.size()) ? _cells[std::size_t(column)] : EMPTY;
}

const std::string& DialogData::named(Column column) const
{
    return cell(column < int(_columns->size()) ? (*_columns)[std::size_t(column)] : -1);
}

int DialogData::amount(const std::string& cell, int step) const
{
    if (cell.empty())
        return 0;
    const double number = toNumber(cell);
    const int amount = wholeDollars(std::isnan(number) ? ScriptParser::resolveExpression(cell).number() : number);
    return applyInflation() ? life().inflation().getInflatedAmount(amount, step) : amount;
}

bool DialogData::showBackButton() const { return ScriptParser::parseBoolean(named(SHOW_BACK_BUTTON)); }
const std::string& DialogData::beforeInit() const { return named(BEFORE_INIT); }
const std::string& DialogData::afterInit() const { return named(AFTER_INIT); }
const std::string& DialogData::onOk() const { return named(ON_OK); }
const std::string& DialogData::onBack() const { return named(ON_BACK); }

bool DialogData::isCostCellEmpty() const { return named(COST).empty(); }
int DialogData::cost() const { return amount(named(COST), 1); }
bool DialogData::applyInflation() const { return ScriptParser::parseBoolean(named(APPLY_INFLATION)); }

int DialogData::min() const
{
    // Who drives need not take the bus.
    if (recurringExpenseId() == RecurringExpense::ID_TRANSPORT && life().cars().numCarsOwn() > 0)
        return 0;
    return amount(named(MIN), step());
}

int DialogData::point1() const { return amount(named(POINT_1), step()); }
int DialogData::point2() const { return amount(named(POINT_2), step()); }
int DialogData::max() const { return amount(named(MAX), step()); }
int DialogData::step() const { return wholeDollars(toNumber(named(STEP))); }
int DialogData::defaultValue() const { return amount(named(DEFAULT), step()); }

const std::string& DialogData::recurringExpenseId() const { return named(RECURRING_EXPENSE); }
const std::string& DialogData::scrubberCircle() const { return named(SCRUBBER_CIRCLE); }
const std::string& DialogData::category1() const { return named(CATEGORY_1); }
const std::string& DialogData::category2() const { return named(CATEGORY_2); }
const std::string& DialogData::category3() const { return named(CATEGORY_3); }

bool DialogData::continueOnTrigger() const { return ScriptParser::parseBoolean(named(CONTINUE_ON_TRIGGER)); }
int DialogData::fontSize() const { return wholeDollars(toNumber(named(FONT_SIZE))); }
const std::string& DialogData::titles() const { return named(TITLES); }

const std::string& DialogData::onChoice(int choice) const
{
    static const std::string NOTHING;
    return choice >= 1 && choice <= 4 ? named(Column(ON_CHOICE_1 + choice - 1)) : NOTHING;
}
