#include "life/tables/TableCheck.h"

#include "life/Outside.h"
#include "life/clock/GameDate.h"
#include "life/clock/GameEventSchedule.h"
#include "life/money/tax/IncomeTaxRecord.h"
#include "life/person/Occupation.h"
#include "life/questions/DialogParser.h"
#include "life/questions/Question.h"
#include "life/questions/RowRules.h"
#include "life/questions/TableQuestion.h"
#include "life/script/CustomFunctions.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/GameEventParser.h"
#include "life/story/NpcId.h"
#include "life/tables/SystemData.h"
#include "life/tables/TextTable.h"
#include "life/words/BillText.h"
#include "life/words/DialogText.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/FinLitData.h"
#include "life/words/MiscText.h"
#include "life/words/Texts.h"
#include "life/words/Warnings.h"

#include <set>

namespace {

const std::vector<std::string> FUNCTION_COMMANDS{"direct", "addNextEvent", "custom"};

// What the tables name although it leads nowhere. The market announces its
// crashes itself, so nothing is missed.
const std::set<std::string> DEAD_ENDS{
    "stocks.precrashEventComplete", "stocks.postcrashEventComplete", "addAct2IntroEvent"};

constexpr const char* EVENTS_OF_CODE[]{
#include "life/tables/EventsOfCode.inc"
};
constexpr const char* WARNINGS_OF_CODE[]{
#include "life/tables/WarningsOfCode.inc"
};
constexpr const char* BILL_LINES_OF_CODE[]{
#include "life/tables/BillLinesOfCode.inc"
};

// Lists in which every line has a place: a kind of home, a band of prices.
constexpr std::pair<const char*, std::size_t> LISTS_OF_CODE[]{{MiscText::HOMES, 4}, {MiscText::CAR_BRANDS, 4},
    {MiscText::CAR_MODELS, 4}, {MiscText::CHAPTERS, 5}, {MiscText::GRAD_TRIP_PLACES, 3}, {MiscText::HOLIDAY_PLACES, 3},
    {MiscText::FAMILY_HOLIDAY_PLACES, 3}, {MiscText::NEW_JOB_WAYS, 2}, {MiscText::KID_CARE_WAYS, 4},
    {MiscText::KID_BIRTHDAY_PARTIES, 5}, {MiscText::CHALLENGE_GOALS, 3}, {MiscText::PARENTS_ALLOWANCES, 4},
    {MiscText::TRAVEL_INSURANCE_COVERS, 2}};

// Lists of which chance takes a line.
constexpr const char* LISTS_OF_CHANCE[]{
    MiscText::FRIENDS_MALE, MiscText::FRIENDS_FEMALE, MiscText::FRIENDS_JOBS, MiscText::FRIENDS_PARTIES};

// More than anybody ever earns or pays.
constexpr double MOST = 10'000'000;

// The years of the calendar in which the five chapters begin, and the last ends.
constexpr int CHAPTERS = 5;
constexpr int FIRST_YEARS[CHAPTERS + 1]{GameDate::BASE_START_YEAR, 2014, 2019, 2024, 2034, 2046};

bool isDeadEnd(const std::string& what)
{
    return std::any_of(DEAD_ENDS.begin(), DEAD_ENDS.end(), [&](const auto& name) { return contains(what, name); });
}

bool has(const std::vector<std::string>& names, const std::string& name)
{
    return std::find(names.begin(), names.end(), name) != names.end();
}

// "(5, 20)" is drawn anew in every life; a plain number is both of its ends.
struct Range {
    explicit Range(const std::string& cell)
    {
        const bool isDrawn = cell.starts_with('(') && cell.ends_with(')');
        const std::vector<std::string> ends = split(isDrawn ? cell.substr(1, cell.size() - 2) : cell, ",");
        if (ends.size() == (isDrawn ? 2 : 1)) {
            lowest = toNumber(ends.front());
            highest = toNumber(ends.back());
        }
    }
    double lowest = NAN;
    double highest = NAN;
};

// A plain number, a range to draw from, or what is only known when it is read.
bool isNumber(const std::string& cell)
{
    const Range range{cell};
    const bool isKnown = !std::isnan(range.lowest) && !std::isnan(range.highest);
    return isKnown || cell == ScriptParser::DATA || cell.starts_with("Texts.");
}

// The first number that no account could hold, wherever it stands in a cell.
std::string excessiveNumberIn(const std::string& cell)
{
    constexpr const char* DIGITS = "0123456789.";
    for (auto at = cell.find_first_of(DIGITS); at != std::string::npos; at = cell.find_first_of(DIGITS, at)) {
        const auto end = std::min(cell.find_first_not_of(DIGITS, at), cell.size());
        const std::string number = cell.substr(at, end - at);
        if (toNumber(number) > MOST)
            return number;
        at = end;
    }
    return {};
}

class ProofReader {
public:
    std::vector<TableCheck::Fault> faults;

    void read()
    {
        for (const std::string& table : SystemData::tableNames()) {
            if (tableRows(Outside::instance().readTable(table), LineBreaks::KEEP).empty())
                faults.push_back({table, 0, -1, "the table is missing or empty"});
        }
        readWidths();
        readNumbers();
        readCareers();
        readExpenses();
        readWordsOfCode();
        readCalendars();
        readFunctions();
        readDialogs();
        readEvents();
        readInBetween();
    }

private:
    std::string _table;
    int _line = 0;

    void fault(int column, const std::string& what) { faults.push_back({_table, _line, column, what}); }

    template <class Check>
    void forEachRow(const std::string& table, Check check)
    {
        _table = table;
        for (const TableRow& row : tableRows(Outside::instance().readTable(table), LineBreaks::KEEP)) {
            _line = row.line;
            check(row);
        }
    }

    // What stands below the wrong head would be read as something else.
    void readWidths()
    {
        for (const std::string& table : SystemData::tableNames()) {
            const std::vector<TableRow> head = tableRows(Outside::instance().readTable(table), LineBreaks::KEEP, 0);
            const std::size_t width = head.size() < TABLE_HEAD ? 0 : head[TABLE_HEAD - 1].cells.size();
            forEachRow(table, [&](const TableRow& row) {
                const bool mayBeWider = table == "DialogText"; // one page says several things
                const bool isCaption = hasCaptions(table) && row.cells.size() == 2;
                const std::size_t cells = row.cells.size();
                if (!isCaption && (cells < width || (cells > width && !mayBeWider)))
                    fault(-1, std::to_string(cells) + " cells stand below a head of " + std::to_string(width));
            });
        }
    }

    // Premiums stand below those who pay them: "Male", "Smoker".
    static bool hasCaptions(const std::string& table) { return contains(table, "Premiums"); }

    // Where most cells of a column are numbers all must be: a price with a
    // letter in it would be free.
    void readNumbers()
    {
        for (const std::string& table : SystemData::tableNames()) {
            const auto forEachCell = [&](auto check) {
                forEachRow(table, [&](const TableRow& row) {
                    for (std::size_t column = 0; column < row.cells.size(); ++column) {
                        if (!row[column].empty())
                            check(int(column), row[column]);
                    }
                });
            };
            std::map<int, int> surplus; // of numbers over words
            forEachCell([&](int column, const std::string& cell) { surplus[column] += isNumber(cell) ? 1 : -1; });
            forEachCell([&](int column, const std::string& cell) {
                const bool isCaption = hasCaptions(table) && cell.find_first_of("0123456789") == std::string::npos;
                if (surplus[column] <= 0 || isCaption)
                    return;
                if (!isNumber(cell))
                    fault(column, "\"" + cell + "\" is no number");
                checkAmounts(column, cell);
            });
        }
    }

    void readCareers()
    {
        for (const char* column :
            {SystemData::COL_RANK_TITLE, SystemData::COL_MIN_EXPERIENCE, SystemData::COL_MAX_EXPERIENCE,
                SystemData::COL_MIN_SALARY, SystemData::COL_MAX_SALARY, SystemData::COL_ATTRIBUTE_REQUIREMENT}) {
            if (!SystemData::getPropertyById(SystemData::CAREER_LADDERS, 0, column))
                return faults.push_back(
                    {SystemData::CAREER_LADDERS, 1, -1, std::string{"there is no \""} + column + "\""});
        }
        forEachRow(SystemData::OCCUPATIONS, [&](const TableRow& row) {
            if (!Occupation::getData(int(toNumber(row[0]))))
                fault(1, "nobody can begin as a \"" + row[1] + "\"");
        });
        forEachRow(SystemData::CAREER_LADDERS, [&](const TableRow& row) {
            if (!SystemData::getPropertyByName(SystemData::OCCUPATIONS, row[1], SystemData::COL_NAME))
                fault(1, "there is no occupation \"" + row[1] + "\"");
        });
    }

    // Without a title, whoever begins it gives it a name: "Rock Climbing".
    void readExpenses()
    {
        constexpr int TITLE = 13;
        forEachRow("RecurringExpenses", [&](const TableRow& row) {
            if (!row[TITLE].empty() && !ExpenseTitle::has(row[TITLE]))
                fault(TITLE, "there is no title \"" + row[TITLE] + "\"");
        });
    }

    void readWordsOfCode()
    {
        _line = 0;
        _table = "Warnings";
        for (const std::string id : WARNINGS_OF_CODE) {
            if (!Warnings::has(id))
                fault(-1, "there is no \"" + id + "\"");
        }
        _table = "BillText";
        for (const std::string line : BILL_LINES_OF_CODE) {
            if (BillText::getTitle(line).empty() && line != IncomeTaxLine::INCOME_NON_TAXABLE)
                fault(-1, "there is no \"" + line + "\"");
        }
        _table = "MiscText";
        for (const auto& [list, lines] : LISTS_OF_CODE) {
            if (MiscText::getTexts(list).size() != lines)
                fault(-1, "\"" + std::string{list} + "\" needs " + std::to_string(lines) + " lines");
        }
        for (const std::string list : LISTS_OF_CHANCE) {
            if (MiscText::getTexts(list).empty())
                fault(-1, "\"" + list + "\" has no lines");
        }
    }

    void checkAmounts(int column, const std::string& cell)
    {
        if (const std::string number = excessiveNumberIn(cell); !number.empty())
            fault(column, "no amount is as high as " + number);
    }

    void checkRange(int column, const std::string& cell, int lowest, int highest)
    {
        const Range range{cell};
        if (!(range.lowest >= lowest && range.lowest <= range.highest && range.highest <= highest))
            fault(column,
                "\"" + cell + "\" is not between " + std::to_string(lowest) + " and " + std::to_string(highest));
    }

    // False when one of them is none.
    bool checkChapters(const std::string& cell)
    {
        bool isGood = true;
        for (const std::string& chapter : split(cell, ",")) {
            const double number = toNumber(chapter);
            if (number >= 1 && number <= CHAPTERS)
                continue;
            fault(1, "there is no chapter \"" + chapter + "\"");
            isGood = false;
        }
        return isGood;
    }

    void checkEvent(int column, const std::string& id)
    {
        if (!GameEventParser::hasEvent(id))
            fault(column, "there is no event \"" + id + "\"");
    }

    // An event that nobody comes to play must begin with what it does.
    void checkPassive(int column, const std::string& id)
    {
        const GameEventDetails* event = GameEventParser::getBlock(id);
        if (event && event->eventDatas.front().type != EventViewData::TYPE_FUNCTION)
            fault(column, "the passive event \"" + id + "\" does not begin with a function");
    }

    void checkCalls(int column, const std::string& cell, const std::vector<std::string>& commands)
    {
        checkAmounts(column, cell);
        const std::string what = ScriptParser::faultInCalls(cell, commands);
        if (!what.empty() && !isDeadEnd(what))
            fault(column, what);
        for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
            const std::string& first = call.arguments.front();
            if (call.name == "addNextEvent")
                checkEvent(column, first);
            else if (call.name == "finLit" && FinLitData::getAdvice(first, FinLitData::AUNT).empty())
                fault(column, "nobody has advice on \"" + first + "\"");
            else if (call.name == "addAttribute")
                checkPoints(column, call.arguments);
        }
    }

    void checkPoints(int column, const std::vector<std::string>& arguments)
    {
        if (!TableQuestion::attributeNamed(arguments.front()))
            fault(column, "nobody has a \"" + arguments.front() + "\"");
        for (std::size_t i = 1; i < arguments.size(); ++i) {
            if (const std::string what = ScriptParser::faultInExpression(arguments[i]); !what.empty())
                fault(column, what);
        }
    }

    void checkCondition(int column, const std::string& condition)
    {
        std::string filled = replaceAll(condition, "<kidIndex>", "0");
        filled = replaceAll(filled, "<kid>", "GameManager.instance.kids.getKidAt(0)");
        for (const std::string& piece : split(replaceAll(filled, "&&", "||"), "||")) {
            if (contains(piece, "custom("))
                continue;
            if (const std::string what = ScriptParser::faultInCondition(trim(piece)); !what.empty())
                fault(column, what);
        }
    }

    void readCalendars()
    {
        forEachRow("Fixed", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            // Outside of its chapter it would never come. Months and days may run over.
            if (checkChapters(row[1])) {
                const std::vector<std::string> chapters = split(row[1], ",");
                checkRange(2, row[2], FIRST_YEARS[int(toNumber(chapters.front())) - 1],
                    FIRST_YEARS[int(toNumber(chapters.back()))]);
            }
            checkRange(3, row[3], 1, 60);
            checkRange(4, row[4], 1, 100);
            if (ScriptParser::parseBoolean(row[5]))
                checkPassive(0, row[0]);
            if (!row[6].empty() && !GameEventParser::isRemembered(row[6]))
                fault(6, "the story remembers no \"" + row[6] + "\"");
        });
        forEachRow("Random", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            checkChapters(row[1]);
            checkCondition(3, row[3]);
        });
        forEachRow("Recurring", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            checkRange(1, row[1], FIRST_YEARS[0], FIRST_YEARS[CHAPTERS]);
            checkRange(2, row[2], 1, 12);
            checkRange(3, row[3], 1, 31);
            if (GameEventParser::recurringType(row[4]) == GameEventSchedule::RECURRING_NONE)
                fault(4, "nothing comes back \"" + row[4] + "\"");
        });
        forEachRow("Kid", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            checkCondition(1, row[1]);
            checkRange(2, row[2], 0, 30); // years, months and days after the birth
            checkRange(3, row[3], 0, 12);
            checkRange(4, row[4], 0, 31);
        });
        readEventsOfCode();
    }

    // What no calendar names.
    void readEventsOfCode()
    {
        _table = "EventDetails";
        _line = 0;
        for (const std::string id : EVENTS_OF_CODE) {
            if (id != CommonEvents::ID_END_CHAPTER)
                checkEvent(-1, id);
        }
        for (int chapter = 1; chapter < CHAPTERS; ++chapter)
            checkEvent(-1, CommonEvents::ID_END_CHAPTER + std::to_string(chapter));
        for (const char* id : {CommonEvents::ID_YEAR_ENDED, CommonEvents::ID_CHECK_DAYLINE_CARD,
                 CommonEvents::ID_UPDATE_STOCK_HISTORY_1D, CommonEvents::ID_UPDATE_STOCK_HISTORY_1W,
                 CommonEvents::ID_UPDATE_STOCK_HISTORY_1M, CommonEvents::ID_UPDATE_STOCK_HISTORY_1Y})
            checkPassive(-1, id);
    }

    void readFunctions()
    {
        forEachRow("Functions", [&](const TableRow& row) {
            for (const int column : {1, 3, 4, 5}) {
                const std::string cell = replaceAll(row[std::size_t(column)], ScriptParser::DATA, "0");
                checkCalls(column, cell, FUNCTION_COMMANDS);
                for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
                    const std::string& action = call.arguments.front();
                    if (call.name == "custom" && !CustomFunctions::has(action) && !isDeadEnd(action))
                        fault(column, "there is no action \"" + action + "\"");
                }
            }
            checkCondition(2, replaceAll(row[2], ScriptParser::DATA, "0"));
            if (row[1].empty() && row[3].empty() && row[4].empty() && row[5].empty())
                fault(-1, "\"" + row[0] + "\" does nothing");
        });
    }

    void readDialogs()
    {
        for (const char* table : {"Ok", "YesNo", "YesNoSpeech", "Scrubber", "ScrubberCustom", "Mcq", "Empty"}) {
            forEachRow(table, [&](const TableRow& row) {
                if (!DialogText::numTexts(row[0]) && _table != "Empty")
                    fault(0, "\"" + row[0] + "\" has no words in DialogText");
                const DialogData dialog{row.cells, _table};
                if (_table.starts_with("Scrubber") && (dialog.step() <= 0 || dialog.max() <= dialog.min()))
                    fault(-1, "\"" + row[0] + "\" leaves no choice of amounts");
                for (int column = 1; column < int(row.cells.size()); ++column)
                    checkDialogCell(row[0], column, filled(row[std::size_t(column)]));
                checkButtons(dialog);
            });
        }
    }

    // A button that leads nowhere would hold the player for ever.
    void checkButtons(const DialogData& dialog)
    {
        const auto check = [&](const std::string& button, const std::string& cell) {
            if (!leadsOn(dialog.id(), cell))
                fault(-1, "\"" + button + "\" of \"" + dialog.id() + "\" leads nowhere");
        };
        if (_table == "Mcq") {
            const int choices = int(std::count(dialog.titles().begin(), dialog.titles().end(), '['));
            if (choices == 0)
                fault(-1, "\"" + dialog.id() + "\" leaves no choice");
            for (int choice = 1; choice <= choices && !dialog.continueOnTrigger(); ++choice)
                check("Choice " + std::to_string(choice), dialog.onChoice(choice));
        } else if (_table.starts_with("YesNo")) {
            check("Yes", dialog.onYes());
            check("No", dialog.onNo());
        } else if (_table != "Empty") {
            check("OK", dialog.onOk());
        } else if (dialog.onOk().empty()) { // nobody sees it, and it ends by itself
            fault(-1, "\"" + dialog.id() + "\" does nothing");
        }
    }

    static bool leadsOn(const std::string& dialog, const std::string& cell)
    {
        if (cell.starts_with('[')) // a page with rules of its own takes only its words from here
            return true;
        const CallList& calls = ScriptParser::parseCell(cell);
        return std::any_of(calls.begin(), calls.end(), [&](const ScriptCall& call) {
            return call.name == "custom" ? RowRules::leadsOn(dialog)
                                         : call.name == "skip" && std::abs(toNumber(call.arguments.front())) >= 1;
        });
    }

    // Numbers and words need no check; what is left has brackets.
    void checkDialogCell(const std::string& dialog, int column, const std::string& cell)
    {
        if (!contains(cell, "(") || cell.front() == '[')
            return;
        if (contains(cell, "Texts.") && !contains(cell, " ")) {
            if (const std::string what = ScriptParser::faultInExpression(cell); !what.empty())
                fault(column, what);
            return;
        }
        checkCalls(column, cell, TableQuestion::commands());
        for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
            if (call.name == "custom" && !RowRules::has(dialog))
                fault(column, "\"" + dialog + "\" has no rule of its own");
        }
    }

    // Amounts that a dialog puts into its cells.
    static std::string filled(std::string cell)
    {
        for (const auto& [amount, number] : {std::pair{"<min>", "1"}, {"<cost>", "2"}, {"<max>", "3"}, {"<data>", "0"}})
            cell = replaceAll(std::move(cell), amount, number);
        return cell;
    }

    void readEvents()
    {
        std::string event;
        int page = 0;
        forEachRow("EventDetails", [&](const TableRow& row) {
            if (!row[0].empty() && row[0].front() >= 'A' && row[0].front() <= 'Z')
                return;
            if (!row[0].empty()) {
                event = row[0];
                page = 0;
                if (row[1] != "NON" && BackgroundId::named(row[1]) == BackgroundId::ID_NON)
                    fault(1, "there is no place \"" + row[1] + "\"");
                if (!row[2].ends_with("NON") && NpcId::named(row[2]) == NpcId::ID_NON)
                    fault(2, "there is no visitor \"" + row[2] + "\"");
            }
            checkPage(row, event, page++);
        });
    }

    // What pages with rules of their own ask in between, and look up.
    void readInBetween()
    {
        _table = "DialogText";
        _line = 0;
        for (const char* question :
            {"FindNewJobSendResumeDialog", "FindNewJobShareDialog", "PetFoodDialog", "TravelInsuranceDialog"}) {
            if (!DialogText::numTexts(question))
                fault(0, std::string{"there are no words for \""} + question + "\"");
        }
        _table = "ChatText";
        for (const auto& [talk, lines] : {std::pair{"endGame", 13}, {"overspend", 3}, {"travelFallSick", 3}}) {
            for (int line = 1; line <= lines; ++line)
                checkLineOfCode(talk + std::to_string(line));
        }
        checkLineOfCode(Texts::SPOUSE_SPLIT_COST_INFO);
        checkLineOfCode(Texts::DOUBLE_COST_INFO);
        _table = "Scrubber";
        if (!DialogParser::getDialogData("KidBirthdayDialog"))
            fault(0, "a child's first birthday has no amounts");
    }

    void checkLineOfCode(const std::string& id)
    {
        if (!Texts::has(id))
            fault(0, "there is no chat line \"" + id + "\"");
    }

    void checkPage(const TableRow& row, const std::string& event, int page)
    {
        const std::string type = lowerCase(row[4]);
        if (type == "chat") {
            if (!Texts::has(row[5]))
                fault(5, "there is no chat line \"" + row[5] + "\"");
        } else if (type == "dialog") {
            checkDialog(row, event, page);
        } else if (type == "function") {
            if (!GameEventParser::hasFunction(row[5]) && !CustomFunctions::has(row[5]))
                fault(5, "there is no function \"" + row[5] + "\"");
        } else if (type != "flow") { // what shows those lives upstairs
            fault(4, "there is no kind of page \"" + row[4] + "\"");
        }
    }

    void checkDialog(const TableRow& row, const std::string& event, int page)
    {
        if (row[6] == "Excluded") {
            if (!has(Question::names(), row[5]))
                fault(5, "there is no dialog \"" + row[5] + "\"");
            else if (!DialogText::numTexts(row[5]))
                fault(5, "\"" + row[5] + "\" has no words in DialogText");
            return;
        }
        const DialogData* dialog = DialogParser::getDialogData(row[5]);
        if (!dialog || dialog->type() != row[6])
            return fault(5, "the table " + row[6] + " has no \"" + row[5] + "\"");
        for (const std::string* cell : {&dialog->onOk(), &dialog->onBack(), &dialog->onChoice(1), &dialog->onChoice(2),
                 &dialog->onChoice(3), &dialog->onChoice(4)})
            checkJumps(*cell, event, page);
    }

    // A jump ends on a page, right behind the last, or well beyond: "skip(99)".
    void checkJumps(const std::string& cell, const std::string& event, int page)
    {
        constexpr int FAR = 99;
        const int pages = int(GameEventParser::getBlock(event)->eventDatas.size());
        for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
            if (call.name != "skip")
                continue;
            const int jump = int(toNumber(call.arguments.front()));
            const int target = page + jump;
            if (jump != FAR && (target < -1 || target > pages))
                fault(5,
                    "page " + std::to_string(page) + " of \"" + event + "\" jumps " + std::to_string(jump)
                        + " pages, past the end");
        }
    }
};

}

std::string TableCheck::Fault::text() const
{
    return table + ".tsv" + (line ? ", line " + std::to_string(line) : "")
        + (column >= 0 ? ", cell " + std::to_string(column) : "") + ": " + what;
}

std::vector<TableCheck::Fault> TableCheck::faults()
{
    ProofReader reader;
    reader.read();
    return reader.faults;
}

std::string TableCheck::message()
{
    constexpr std::size_t MOST_LINES = 10;
    const std::vector<Fault> all = faults();
    if (all.empty())
        return {};
    std::string message = "Fernwick cannot start: its tables are damaged.\n";
    for (std::size_t i = 0; i < std::min(all.size(), MOST_LINES); ++i)
        message += all[i].text() + "\n";
    if (all.size() > MOST_LINES)
        message += "and " + std::to_string(all.size() - MOST_LINES) + " more.\n";
    return message;
}
