#include "life/questions/TableQuestion.h"

#include "base/Log.h"
#include "base/Money.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/Inflation.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Career.h"
#include "life/person/Kids.h"
#include "life/person/Pets.h"
#include "life/person/Player.h"
#include "life/questions/RowRules.h"
#include "life/script/Equation.h"
#include "life/story/GameEventParser.h"
#include "life/words/DialogText.h"
#include "life/words/Texts.h"

#include <cmath>
#include <utility>

namespace {

using Arguments = std::vector<std::string>;

constexpr const char* PAYMENT = "addExpense";

const std::string& argument(const Arguments& arguments, std::size_t index)
{
    static const std::string EMPTY;
    return index < arguments.size() ? arguments[index] : EMPTY;
}

// An amount is worked out only for words that speak of it.
std::string fill(std::string text, std::string_view placeholder, bool asMoney, const std::function<int()>& amount)
{
    if (!contains(text, placeholder))
        return text;
    const int value = amount();
    return replaceAll(std::move(text), placeholder, asMoney ? dollars(value) : std::to_string(value));
}

}

std::shared_ptr<TableQuestion> TableQuestion::create(
    const DialogData& row, int type, std::shared_ptr<PageNotes> notes, PageHost host)
{
    const std::string& table = row.type();
    const Answer answer = table == "Mcq" ? CHOICE
        : table.starts_with("YesNo")     ? YES_NO
        : table.starts_with("Scrubber")  ? AMOUNT
                                         : OK;
    return std::shared_ptr<TableQuestion>{
        new TableQuestion{row, {row.id(), type, std::move(notes), std::move(host), answer}}};
}

TableQuestion::TableQuestion(const DialogData& row, Setup setup)
    : Question(std::move(setup))
    , _row(row)
{
    _hasBackButton = row.showBackButton();
    _look.isSpoken = row.type() == "YesNoSpeech";
    _look.choiceSize = row.fontSize();
    _look.knob = row.scrubberCircle();
}

void TableQuestion::run(const std::function<void()>& work)
{
    const auto self = shared_from_this();
    ++_depth;
    work();
    --_depth;
    if (_depth == 0 && _skip)
        move(*std::exchange(_skip, {}));
}

void TableQuestion::prepare()
{
    run([&] {
        runCell(_row.beforeInit());
        if (isScrubber()) {
            const bool hasBands = _row.type() == "ScrubberCustom";
            const int start = startValue();
            const int highest = std::max(_row.max(), start);
            // Whoever lives on less already, or on more, may go on so.
            _budget = {std::min(_row.min(), start), hasBands ? _row.point1() : highest,
                hasBands ? _row.point2() : highest, highest, _row.step(), start};
            _chosen = _budget.start;
            _notes->set(PageNotes::COST, _chosen);
            _notes->set(PageNotes::ASKED_BY, _row.id());
            onChosen();
        }
        _choices = readChoices();
        _text = parseText(DialogText::getText(_row.id(), type()));
        if (isCostDoubled())
            _text += "\n" + Texts::getChat(Texts::DOUBLE_COST_INFO);
        runCell(_row.afterInit());
    });
}

std::string TableQuestion::parseText(std::string text, int type, const std::function<int()>& cost, bool asMoney)
{
    text = fill(Texts::parsePlayerName(std::move(text)), "<cost>", asMoney, cost);
    text = Texts::parseInflatedAmount(std::move(text));
    text = Texts::parseKidHisOrHer(Texts::parseKidName(std::move(text), type), type);
    return Texts::parsePetName(std::move(text), type);
}

std::string TableQuestion::parseText(std::string text, bool asMoney) const
{
    const auto price = [this] { return cost(); };
    text = parseText(std::move(text), type(), price, asMoney);
    text = fill(std::move(text), "<min>", asMoney, [this] { return _row.min(); });
    text = fill(std::move(text), "<max>", asMoney, [this] { return _row.max(); });
    text = replaceAll(std::move(text), "<recurringExpenseId>", _row.recurringExpenseId());
    return replaceAll(std::move(text), ScriptParser::DATA, std::to_string(type()));
}

int TableQuestion::cost() const
{
    if (isScrubber()) {
        const int* chosen = _notes->get<int>(PageNotes::COST);
        return chosen ? *chosen : startValue();
    }
    if (!_row.isCostCellEmpty())
        return _row.cost();

    const int kids = life().kids().getNumKids();
    int amount = 0;
    if (_row.id() == "KidSwimmingDialog") {
        amount = 25 + 10 * kids;
    } else if (_row.id() == "KidLegolandDialog") {
        amount = 1000 + 500 * ((kids + 1) / 2);
    } else if (_row.id() == "PetVaccinationDialog") {
        const Pet* pet = life().pets().getPetByIndex(type());
        amount = pet ? Pet::getVaccinationCost(pet->type()) : 0;
    }
    return _row.applyInflation() ? life().inflation().getInflatedAmount(amount) : amount;
}

bool TableQuestion::isScrubber() const
{
    return _row.type().starts_with("Scrubber");
}

std::string TableQuestion::recurringExpenseId() const
{
    return replaceAll(_row.recurringExpenseId(), ScriptParser::DATA, std::to_string(type()));
}

// What another question has noted says nothing about this one.
int TableQuestion::startValue() const
{
    const int* chosen = _notes->get<int>(PageNotes::COST);
    const std::string* askedBy = _notes->get<std::string>(PageNotes::ASKED_BY);
    if (chosen && askedBy && *askedBy == _row.id())
        return *chosen;
    if (const RecurringExpense* expense = life().lifestyle().getExpense(recurringExpenseId()))
        return expense->amount() / (isCostDoubled() ? 2 : 1);
    return _row.defaultValue();
}

std::string TableQuestion::band() const
{
    if (_row.type() != "ScrubberCustom")
        return {};
    return chosen() <= budget().plainUpTo ? _row.category1()
        : chosen() <= budget().decentUpTo ? _row.category2()
                                          : _row.category3();
}

void TableQuestion::onChosen()
{
    if (_row.type() == "ScrubberCustom")
        _notes->set(PageNotes::CATEGORY, band());
}

bool TableQuestion::isCostDoubled() const
{
    return isScrubber() && RecurringExpense::isDoubleExpense(_row.recurringExpenseId()) && life().player().isMarried()
        && !life().player().isSpouseWorking();
}

std::vector<Question::Choice> TableQuestion::readChoices() const
{
    const std::string& titles = _row.titles();
    std::vector<Choice> choices;
    for (auto open = titles.find('['); open != std::string::npos; open = titles.find('[', open + 1)) {
        const auto close = titles.find(']', open);
        if (close != std::string::npos)
            choices.push_back({parseText(titles.substr(open + 1, close - open - 1))});
    }
    if (choices.empty() && !titles.empty())
        choices.push_back({parseText(titles)});
    return choices;
}

void TableQuestion::runCell(const std::string& cell)
{
    _cell = &ScriptParser::parseCell(cell);
    ScriptParser::readLines(*this, *_cell, false, PAYMENT);
}

void TableQuestion::onOk()
{
    run([&] { runCell(_row.onOk()); });
}

void TableQuestion::onBack()
{
    if (_row.onBack().empty())
        return move(-1);
    run([&] { runCell(_row.onBack()); });
}

void TableQuestion::onPicked(int choice)
{
    run([&] {
        runCell(_row.onChoice(choice));
        if (_row.continueOnTrigger())
            skip(1);
    });
}

bool TableQuestion::canDecline() const
{
    if (_row.showBackButton())
        return true;
    if (isScrubber())
        return cost() > _row.min();
    return _row.type() != "Ok" && _row.type() != "Empty";
}

void TableQuestion::skip(int pages)
{
    // The page is left once, whatever follows in the cell.
    if (!_skip)
        _skip = pages;
}

void TableQuestion::pay(const Expense& expense, bool isCardAllowed, std::function<void()> whenPaid)
{
    charge(expense, !isCardAllowed, [this, whenPaid = std::move(whenPaid)] { run(whenPaid); });
}

void TableQuestion::addIncome(const Arguments& arguments)
{
    life().account().addIncome({today(), argument(arguments, 0), cost(), argument(arguments, 1)});
}

void TableQuestion::addExpense(const Arguments& arguments)
{
    const std::string& category = argument(arguments, 2);
    const Expense expense{
        today(), argument(arguments, 1), cost(), category.empty() ? Expense::CATEGORY_OTHERS : category};
    pay(expense, ScriptParser::parseBoolean(argument(arguments, 0)),
        [this, cell = _cell] { ScriptParser::readLines(*this, *cell, true, PAYMENT); });
}

void TableQuestion::addRecurringExpense(const Arguments& arguments)
{
    const std::string& cell = argument(arguments, 1);
    const double number = toNumber(cell);
    const int amount = wholeDollars(std::isnan(number) ? std::ceil(Equation{cell}.evaluate()) : number);
    const std::string& id = argument(arguments, 0);
    const int people = isCostDoubled() ? 2 : 1;
    const RecurringExpense* present = life().lifestyle().getExpense(id);
    if (present && present->amount() / people == amount)
        return; // as before, to the odd dollar
    std::optional<std::string> title;
    if (arguments.size() > 2)
        title = arguments[2];
    life().lifestyle().setExpense(id, amount * people, title);
}

int TableQuestion::resolveInt(const std::string& text) const
{
    const double number = toNumber(text);
    return wholeDollars(std::isnan(number) ? Equation{text}.evaluate() : number);
}

std::optional<Attributes::Id> TableQuestion::attributeNamed(const std::string& name)
{
    constexpr const char* NAMES[] = {"CAREER", "HEALTH", "SOCIAL", "STRESS"};
    const auto found = std::find(std::begin(NAMES), std::end(NAMES), name);
    return found == std::end(NAMES) ? std::nullopt : std::optional{Attributes::Id(found - std::begin(NAMES))};
}

void TableQuestion::addAttribute(const Arguments& arguments)
{
    const auto attribute = attributeNamed(argument(arguments, 0));
    int points = resolveInt(argument(arguments, 1));
    if (points <= 0 && arguments.size() > 2)
        points = resolveInt(arguments[2]);
    if (attribute)
        life().attributes().addPoint(*attribute, points);
    else
        logWarning("Script: nobody has a \"" + argument(arguments, 0) + "\"");
}

void TableQuestion::refAttribute(const Arguments& arguments)
{
    if (const auto attribute = attributeNamed(argument(arguments, 0)))
        life().attributes().reference(*attribute);
}

const std::vector<std::string>& TableQuestion::commands()
{
    static const std::vector<std::string> COMMANDS{"setTextLines", "addIncome", PAYMENT, "addRecurringExpense",
        "addAttribute", "refAttribute", "refCareer", "skip", "playSound", "direct", "addNextEvent", "finLit", "misc",
        "custom"};
    return COMMANDS;
}

void TableQuestion::parseCommand(const std::string& name, const Arguments& cells)
{
    Arguments arguments;
    for (const std::string& cell : cells)
        arguments.push_back(parseText(cell, false));
    const std::string& first = argument(arguments, 0);

    if (name == "skip")
        skip(resolveInt(first));
    else if (name == PAYMENT)
        addExpense(arguments);
    else if (name == "addRecurringExpense")
        addRecurringExpense(arguments);
    else if (name == "addAttribute")
        addAttribute(arguments);
    else if (name == "custom")
        RowRules::run(*this, first);
    else if (name == "direct")
        ScriptParser::direct(arguments);
    else if (name == "addNextEvent")
        ScriptParser::addNextEvent(arguments);
    else if (name == "addIncome")
        addIncome(arguments);
    else if (name == "refAttribute")
        refAttribute(arguments);
    else if (name == "refCareer")
        life().career().affectedSignal.dispatch(first);
    else if (name == "playSound")
        _host.playSound(GameEventParser::parseSoundName(first));
    else if (name == "finLit")
        _host.showAdvice(first);
    else if (name == "misc")
        _host.request(first);
    else if (name == "setTextLines")
        _look.textLines = resolveInt(first);
    else
        logWarning("Script: a dialog has no command \"" + name + "\"");
}
