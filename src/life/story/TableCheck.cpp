#include "life/story/TableCheck.h"

#include "life/Outside.h"
#include "life/story/BackgroundId.h"
#include "life/story/CustomFunctions.h"
#include "life/story/DialogParser.h"
#include "life/story/DialogText.h"
#include "life/story/GameEventParser.h"
#include "life/story/NpcId.h"
#include "life/story/OwnPage.h"
#include "life/story/PageActions.h"
#include "life/story/RowRules.h"
#include "life/story/SystemData.h"
#include "life/story/TextTable.h"
#include "life/story/Texts.h"

#include <set>

namespace {

const std::vector<std::string> FUNCTION_COMMANDS{"direct", "addNextEvent", "custom"};

// What the tables name although it leads nowhere. The market announces its
// crashes itself, so nothing is missed.
const std::set<std::string> DEAD_ENDS{"stocks.precrashEventComplete", "stocks.postcrashEventComplete", "addAct2IntroEvent"};

bool isDeadEnd(const std::string& what)
{
    return std::any_of(DEAD_ENDS.begin(), DEAD_ENDS.end(), [&](const auto& name) { return contains(what, name); });
}

bool has(const std::vector<std::string>& names, const std::string& name)
{
    return std::find(names.begin(), names.end(), name) != names.end();
}

class ProofReader {
public:
    std::vector<TableCheck::Fault> faults;

    void read()
    {
        for (const std::string& table : SystemData::tableNames()) {
            if (Outside::instance().readTable(table).empty())
                faults.push_back({table, 0, -1, "the table is missing"});
        }
        readCalendars();
        readFunctions();
        readDialogs();
        readEvents();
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
        const std::string what = ScriptParser::faultInCalls(cell, commands);
        if (!what.empty() && !isDeadEnd(what))
            fault(column, what);
        for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
            if (call.name == "addNextEvent")
                checkEvent(column, call.arguments.front());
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
            if (ScriptParser::parseBoolean(row[5]))
                checkPassive(0, row[0]);
        });
        forEachRow("Random", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            checkCondition(3, row[3]);
        });
        forEachRow("Recurring", [&](const TableRow& row) { checkEvent(0, row[0]); });
        forEachRow("Kid", [&](const TableRow& row) {
            checkEvent(0, row[0]);
            checkCondition(1, row[1]);
        });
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
        });
    }

    void readDialogs()
    {
        for (const char* table : {"Ok", "YesNo", "YesNoSpeech", "Scrubber", "ScrubberCustom", "Mcq", "Empty"}) {
            forEachRow(table, [&](const TableRow& row) {
                if (!DialogText::numTexts(row[0]) && _table != "Empty")
                    fault(0, "\"" + row[0] + "\" has no words in DialogText");
                for (int column = 1; column < int(row.cells.size()); ++column) {
                    const std::string cell = filled(row[std::size_t(column)]);
                    if (!contains(cell, "(") || cell.front() == '[')
                        continue;
                    if (contains(cell, "Texts.") && !contains(cell, " ")) {
                        if (const std::string what = ScriptParser::faultInExpression(cell); !what.empty())
                            fault(column, what);
                        continue;
                    }
                    checkCalls(column, cell, PageActions::commands());
                    for (const ScriptCall& call : ScriptParser::parseCell(cell)) {
                        if (call.name == "custom" && !RowRules::has(row[0]))
                            fault(column, "\"" + row[0] + "\" has no rule of its own");
                    }
                }
            });
        }
    }

    // Amounts that a dialog puts into its cells.
    static std::string filled(std::string cell)
    {
        for (const char* amount : {"<cost>", "<data>"})
            cell = replaceAll(std::move(cell), amount, "1");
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
                if (row[2] != "NON" && NpcId::named(row[2]) == NpcId::ID_NON)
                    fault(2, "there is no visitor \"" + row[2] + "\"");
            }
            checkPage(row, event, page++);
        });
    }

    void checkPage(const TableRow& row, const std::string& event, int page)
    {
        const std::string type = lowerCase(row[4]);
        if (type == "chat") {
            if (!Texts::has(row[5]))
                fault(5, "there is no chat line \"" + row[5] + "\"");
        } else if (type == "dialog") {
            checkDialog(row, event, page);
        } else if (type == "flow") {
            if (!has(DialogParser::flows(), row[5]))
                fault(5, "there is no flow \"" + row[5] + "\"");
        } else if (type == "function") {
            if (!GameEventParser::hasFunction(row[5]) && !CustomFunctions::has(row[5]))
                fault(5, "there is no function \"" + row[5] + "\"");
        } else {
            fault(4, "there is no kind of page \"" + row[4] + "\"");
        }
    }

    void checkDialog(const TableRow& row, const std::string& event, int page)
    {
        if (row[6] == "Excluded") {
            if (!has(OwnPage::names(), row[5]))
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
                fault(5, "page " + std::to_string(page) + " of \"" + event + "\" jumps " + std::to_string(jump)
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
