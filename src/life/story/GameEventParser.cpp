#include "life/story/GameEventParser.h"

#include "base/Log.h"
#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/clock/GameDate.h"
#include "life/clock/GameEventSchedule.h"
#include "life/person/Kids.h"
#include "life/person/SpecialEvents.h"
#include "life/questions/DialogParser.h"
#include "life/story/BackgroundId.h"
#include "life/story/CommonEvents.h"
#include "life/story/NpcId.h"
#include "life/story/Sounds.h"
#include "life/words/Texts.h"

#include <unordered_map>

namespace {

constexpr int CHAPTERS = 5;
using Calendar = std::array<std::vector<GameEvent>, CHAPTERS>;

struct Tables {
    Calendar fixed;
    Calendar random;
    std::vector<GameEvent> recurring;
    std::vector<GameEvent> kid;
    std::unordered_map<std::string, GameEventDetails> details;
    std::unordered_map<std::string, FunctionRow> functions;
};

Tables& tables()
{
    static Tables tables;
    return tables;
}

int integer(const std::string& cell)
{
    return clampToInt(toNumber(cell));
}

// "(5, 20)" is a different day in every life.
int dateNumber(const std::string& cell)
{
    if (!cell.starts_with('('))
        return integer(cell);
    const std::vector<std::string> range = split(std::string_view{cell}.substr(1), ",");
    if (range.size() != 2)
        return 0;
    return Utils::getRandomInt(integer(range[0]), integer(replaceAll(range[1], ")", "")));
}

void readCalendar(Calendar& calendar, const std::string& text)
{
    calendar = {};
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        for (const std::string& cell : split(row[1], ",")) {
            const int chapter = integer(cell);
            if (chapter >= 1 && chapter <= CHAPTERS)
                calendar[std::size_t(chapter - 1)].push_back({row[0], row});
        }
    }
}

std::vector<GameEvent> readEvents(const std::string& text)
{
    std::vector<GameEvent> events;
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP))
        events.push_back({row[0], row});
    return events;
}

const std::vector<GameEvent>& ofChapter(const Calendar& calendar, int chapter)
{
    static const std::vector<GameEvent> NONE;
    return chapter >= 0 && chapter < CHAPTERS ? calendar[std::size_t(chapter)] : NONE;
}

// The dates that the story comes back to, by their names in the table.
const std::map<std::string, void (SpecialEvents::*)(const Date&)>& rememberedDates()
{
    static const std::map<std::string, void (SpecialEvents::*)(const Date&)> DATES{
        {"gradTripDate", &SpecialEvents::setGradTripDate},
        {"setHobbiesDate", &SpecialEvents::setSetHobbiesDate},
        {"wisdomToothDate", &SpecialEvents::setWisdomToothDate},
    };
    return DATES;
}

std::string pathOfKid(int kid)
{
    return "GameManager.instance.kids.getKidAt(" + std::to_string(kid) + ")";
}

GameEventData readPage(const TableRow& row)
{
    const std::string type = lowerCase(row[4]);
    GameEventData page;
    page.type = type == "chat" ? EventViewData::TYPE_CHAT
        : type == "dialog"     ? EventViewData::TYPE_DIALOG
        : type == "flow"       ? EventViewData::TYPE_FLOW
        : type == "function"   ? EventViewData::TYPE_FUNCTION
                               : 0;
    page.id = row[5];
    page.direction = lowerCase(row[6]) == "left" ? Constants::LEFT : Constants::RIGHT;
    page.dialogClass = row[6];
    page.useGivenData = row[7] == ScriptParser::DATA;
    page.typeType = row[7].empty() || page.useGivenData ? -1 : integer(row[7]);
    return page;
}

// The dead don't visit: whoever is nearest speaks for them.
int livingVisitor(int npc)
{
    if (npc == NpcId::ID_PAPA && !life().specialEvents().isDadAlive())
        return NpcId::ID_UNCLE;
    if (npc == NpcId::ID_MAMA && !life().specialEvents().isMumAlive())
        return NpcId::ID_AUNT;
    return npc;
}

// The first child who can ask for a toy and still plays with it, -1 for none.
int firstPlayingKid()
{
    constexpr int SPEAKS = 3, TOO_OLD_FOR_TOYS = 10;
    for (int kid = 0; kid < life().kids().getNumKids(); ++kid) {
        const int age = life().kids().getKidAt(kid).age();
        if (age >= SPEAKS && age < TOO_OLD_FOR_TOYS)
            return kid;
    }
    return -1;
}

bool isExceptionTrue(const std::string& piece)
{
    if (contains(piece, "<kid>")) {
        for (int kid = 0; kid < life().kids().getNumKids(); ++kid) {
            if (ScriptParser::parseIfStatement(replaceAll(piece, "<kid>", pathOfKid(kid))))
                return true;
        }
        return false;
    }
    if (contains(piece, "custom("))
        return contains(piece, "custom(kidLegoSet)") && firstPlayingKid() < 0;
    return ScriptParser::parseIfStatement(piece);
}

}

void GameEventParser::parseFixedEvents(const std::string&, const std::string& text)
{
    readCalendar(tables().fixed, text);
}

void GameEventParser::parseRandomEvents(const std::string&, const std::string& text)
{
    readCalendar(tables().random, text);
}

void GameEventParser::parseRecurringEvents(const std::string&, const std::string& text)
{
    tables().recurring = readEvents(text);
}

void GameEventParser::parseKidEvents(const std::string&, const std::string& text)
{
    tables().kid = readEvents(text);
}

void GameEventParser::parseEventDetails(const std::string&, const std::string& text)
{
    tables().details.clear();
    GameEventDetails* block = nullptr;
    for (const TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        // A title between the events, such as "Chapter 2".
        if (!row[0].empty() && row[0].front() >= 'A' && row[0].front() <= 'Z')
            continue;
        if (!row[0].empty()) {
            block = &tables().details[row[0]];
            *block
                = {BackgroundId::named(row[1]), NpcId::named(row[2]), parseSoundName(row[3]), {}, NpcId::isSad(row[2])};
        }
        if (block)
            block->eventDatas.push_back(readPage(row));
    }
}

void GameEventParser::parseFunctions(const std::string&, const std::string& text)
{
    constexpr std::size_t CELLS = 6;
    tables().functions.clear();
    for (TableRow& row : tableRows(text, LineBreaks::KEEP)) {
        row.cells.resize(CELLS);
        tables().functions[row[0]] = std::move(row.cells);
    }
}

std::vector<GameEventSchedule> GameEventParser::getFixedEvents(int chapter)
{
    std::vector<GameEventSchedule> events;
    for (const auto& [id, row] : ofChapter(tables().fixed, chapter)) {
        const int year = integer(row[2]) + life().gameDate().yearOffset();
        const int month = dateNumber(row[3]) - 1;
        GameEventSchedule event{Date{year, month, dateNumber(row[4])}, id};
        event.setIsPassive(ScriptParser::parseBoolean(row[5]));
        if (isRemembered(row[6]))
            (life().specialEvents().*rememberedDates().at(row[6]))(event.date());
        events.push_back(std::move(event));
    }
    return events;
}

bool GameEventParser::isRemembered(const std::string& date)
{
    return rememberedDates().contains(date);
}

std::vector<RandomEvent> GameEventParser::getRandomEvents(int chapter)
{
    std::vector<RandomEvent> events;
    for (const auto& [id, row] : ofChapter(tables().random, chapter))
        events.push_back({id, ScriptParser::parseBoolean(row[2]), row[3]});
    return events;
}

std::vector<GameEventSchedule> GameEventParser::getRecurringEvents()
{
    std::vector<GameEventSchedule> events;
    for (const auto& [id, row] : tables().recurring) {
        const Date date{integer(row[1]) + life().gameDate().yearOffset(), integer(row[2]) - 1, integer(row[3])};
        events.emplace_back(date, id, false, 0, recurringType(row[4]));
    }
    return events;
}

int GameEventParser::recurringType(const std::string& name)
{
    return name == "MONTHLY"          ? GameEventSchedule::RECURRING_MONTHLY
        : name == "YEARLY"            ? GameEventSchedule::RECURRING_YEARLY
        : name == "BIRTHDAY"          ? GameEventSchedule::RECURRING_BIRTHDAY
        : name == "LAST_DAY_OF_MONTH" ? GameEventSchedule::RECURRING_LAST_DAY_OF_MONTH
                                      : GameEventSchedule::RECURRING_NONE;
}

std::vector<GameEventSchedule> GameEventParser::getKidEvents(int kid, const Date& birthday)
{
    std::vector<GameEventSchedule> events;
    for (const auto& [id, row] : tables().kid) {
        const std::string condition
            = replaceAll(replaceAll(row[1], "<kidIndex>", std::to_string(kid)), "<kid>", pathOfKid(kid));
        if (!ScriptParser::parseIfStatement(condition))
            continue;
        Date date = ScriptParser::parseBoolean(row[5]) ? Date{birthday.year(), 0, 2} : birthday;
        // One after the other, so that each runs over on its own.
        date = date.plusYears(dateNumber(row[2])).plusMonths(dateNumber(row[3])).plusDays(dateNumber(row[4]));
        events.emplace_back(date, id, false, kid);
    }
    return events;
}

bool GameEventParser::hasEvent(const std::string& id)
{
    return tables().details.contains(id);
}

const GameEventDetails* GameEventParser::getBlock(const std::string& id)
{
    const auto block = tables().details.find(id);
    return block == tables().details.end() ? nullptr : &block->second;
}

std::unique_ptr<EventViewData> GameEventParser::getEventDetails(const std::string& id, int data)
{
    const GameEventDetails* block = getBlock(id);
    if (!block) {
        logWarning("There is no event \"" + id + "\"");
        return nullptr;
    }
    auto event = std::make_unique<EventViewData>(block->backgroundId, livingVisitor(block->npcId), data, block->sound);
    event->setIsSad(block->isSad);
    for (const GameEventData& page : block->eventDatas) {
        const int pageData = page.useGivenData ? data : page.typeType;
        if (page.type == EventViewData::TYPE_CHAT)
            event->addChatData(Texts::getChat(page.id, pageData), page.direction);
        else if (page.type == EventViewData::TYPE_DIALOG && page.dialogClass == "Excluded")
            event->addDialog(page.id, pageData);
        else if (page.type == EventViewData::TYPE_DIALOG)
            event->addDialogPage(page.dialogClass + "Dialog", DialogParser::getDialogData(page.id), pageData);
        else if (page.type == EventViewData::TYPE_FLOW)
            event->addFlow(page.id, pageData);
        else if (page.type == EventViewData::TYPE_FUNCTION)
            event->addFunctionPage(page.id, pageData);
    }
    return event;
}

bool GameEventParser::hasFunction(const std::string& id)
{
    return tables().functions.contains(id);
}

const FunctionRow& GameEventParser::getFunction(const std::string& id)
{
    const auto row = tables().functions.find(id);
    if (row != tables().functions.end())
        return row->second;
    static std::unordered_map<std::string, FunctionRow> actions;
    FunctionRow& action = actions[id];
    if (action.empty())
        action = {id, "custom(" + id + ", " + ScriptParser::DATA + ")", "", "", "", ""};
    return action;
}

bool GameEventParser::parseException(const std::string& condition)
{
    if (condition.empty())
        return false;
    const std::string operation = contains(condition, "&&") ? "&&" : contains(condition, "||") ? "||" : "";
    if (operation.empty())
        return isExceptionTrue(condition);
    std::vector<bool> values;
    for (const std::string& piece : split(condition, operation))
        values.push_back(isExceptionTrue(trim(piece)));
    return ScriptParser::parseAndOrStatements(operation, values);
}

int GameEventParser::getKidIndexForRandomEvent(const std::string& id)
{
    return id == CommonEvents::ID_KID_LEGO_SET ? firstPlayingKid() : 0;
}

std::string GameEventParser::parseSoundName(const std::string& name)
{
    return name.empty() ? name : Sounds::named(name);
}
