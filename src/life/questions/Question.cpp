#include "life/questions/Question.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Inflation.h"
#include "life/questions/Questions.h"
#include "life/questions/TableQuestion.h"
#include "life/words/DialogText.h"
#include "life/words/MiscText.h"

#include <utility>

namespace {

const QuestionMakers& makers()
{
    static const QuestionMakers MAKERS = [] {
        QuestionMakers all;
        for (QuestionMakers pages :
            {workPages(), savingsPages(), freeTimePages(), healthPages(), holidayPages(), kidPages(), familyPages()})
            all.merge(pages);
        return all;
    }();
    return MAKERS;
}

// What a page asks in between.
class Aside : public Question {
public:
    Aside(Setup setup, int cost, std::function<void()> whenYes, std::function<void()> whenNo)
        : Question(std::move(setup))
        , _whenYes(std::move(whenYes))
        , _whenNo(std::move(whenNo))
    {
        _cost = cost;
        say();
    }

private:
    void prepare() override {}
    void onOk() override { _whenYes(); }
    void onBack() override { _whenNo(); }

    const std::function<void()> _whenYes;
    const std::function<void()> _whenNo;
};

}

std::shared_ptr<Question> Question::create(
    const std::string& name, int type, std::shared_ptr<PageNotes> notes, PageHost host)
{
    const auto maker = makers().find(name);
    if (maker == makers().end())
        return nullptr;
    return maker->second.make({name, type, std::move(notes), std::move(host), maker->second.answer});
}

const std::vector<std::string>& Question::names()
{
    static const std::vector<std::string> NAMES = [] {
        std::vector<std::string> names;
        for (const auto& [name, maker] : makers())
            names.push_back(name);
        return names;
    }();
    return NAMES;
}

Question::Question(Setup setup)
    : _notes(std::move(setup.notes))
    , _host(std::move(setup.host))
    , _name(std::move(setup.name))
    , _type(setup.type)
    , _answer(setup.answer)
{
}

void Question::open()
{
    if (!std::exchange(_isOpen, true))
        prepare();
}

int Question::inflated(int amount, int step)
{
    return life().inflation().getInflatedAmount(amount, step);
}

void Question::offer(const char* choices)
{
    for (const std::string& choice : MiscText::getTexts(choices))
        _choices.push_back({choice});
}

void Question::say(int variant)
{
    _text = parseText(DialogText::getText(_name, variant));
}

std::string Question::parseText(std::string text) const
{
    return TableQuestion::parseText(std::move(text), _type, [this] { return _cost; });
}

void Question::setBudget(const Budget& budget, int slot)
{
    _budget = budget;
    _slot = slot;
    const int* before = _notes->get<int>(slot);
    choose(before ? *before : budget.start);
}

void Question::choose(int value)
{
    open();
    if (_answer == AMOUNT) {
        _chosen = std::clamp(value, _budget.lowest, std::max(_budget.lowest, _budget.highest));
        _notes->set(_slot, _chosen);
        onChosen();
    } else if (value >= 1 && value <= int(_choices.size())) {
        _chosen = value;
    }
}

void Question::write(const std::string& word)
{
    open();
    _word = word;
    onWritten();
}

// An answer may close the page, which lives on until it is done.
void Question::onChoice(int choice)
{
    const auto self = shared_from_this();
    open();
    if (choice >= 1 && choice <= int(_choices.size()) && _choices[std::size_t(choice - 1)].isOpen)
        onPicked(choice);
}

void Question::ok()
{
    const auto self = shared_from_this();
    open();
    if (isReady())
        onOk();
}

void Question::back()
{
    const auto self = shared_from_this();
    open();
    onBack();
}

void Question::endEvent()
{
    constexpr int FAR = 99;
    move(FAR);
}

void Question::ask(const std::string& name, int cost, std::function<void()> whenYes, std::function<void()> whenNo)
{
    // This page waits behind the question.
    const auto self = shared_from_this();
    const auto yes = [self, whenYes = std::move(whenYes)] { whenYes(); };
    const auto no = [self, whenNo = std::move(whenNo)] { whenNo(); };
    const Setup setup{name, _type, _notes, _host, YES_NO};
    _host.ask(std::make_shared<Aside>(setup, cost, yes, no));
}

std::optional<std::string> Question::properName(const std::string& what) const
{
    constexpr std::size_t SHORTEST = 3;
    constexpr char32_t FIRST_CHINESE = 0x2E80; // one of these is a whole word
    const std::string name = trim(_word);
    const std::u32string letters = toLetters(name);
    if (letters.size() >= SHORTEST || (!letters.empty() && letters.front() >= FIRST_CHINESE))
        return Utils::capitalizeFirstLetters(name);
    _host.warn(MiscText::getText(MiscText::NAME_TOO_SHORT, what));
    return {};
}

bool Question::canDecline() const
{
    return _hasBackButton || _answer == YES_NO || _answer == CHOICE || (_answer == AMOUNT && _chosen > _budget.lowest);
}

void Question::charge(const Expense& expense, bool isCashOnly, std::function<void()> whenPaid)
{
    const auto payment = std::make_shared<Payment>(expense, weak_from_this(), std::move(whenPaid));
    payment->setCashOnly(isCashOnly);
    payment->setUnavoidable(!canDecline());
    _host.settle(payment);
}
