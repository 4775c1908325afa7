#include "life/story/OwnPage.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Inflation.h"
#include "life/story/DialogText.h"
#include "life/story/OwnPages.h"
#include "life/story/PageActions.h"

#include <utility>

namespace {

const OwnPageMakers& makers()
{
    static const OwnPageMakers MAKERS = [] {
        OwnPageMakers all;
        for (OwnPageMakers pages :
            {workPages(), savingsPages(), freeTimePages(), healthPages(), holidayPages(), kidPages(), familyPages()})
            all.merge(pages);
        return all;
    }();
    return MAKERS;
}

// What a page asks in between.
class Question : public OwnPage {
public:
    Question(Setup setup, std::string text, int cost, std::function<void()> whenYes, std::function<void()> whenNo)
        : OwnPage(std::move(setup))
        , _whenYes(std::move(whenYes))
        , _whenNo(std::move(whenNo))
    {
        _text = std::move(text);
        _cost = cost;
    }

private:
    void prepare() override {}
    void onOk() override { _whenYes(); }
    void onBack() override { _whenNo(); }

    const std::function<void()> _whenYes;
    const std::function<void()> _whenNo;
};

}

std::shared_ptr<OwnPage> OwnPage::create(
    const std::string& name, int type, std::shared_ptr<PageNotes> notes, PageHost host)
{
    const auto maker = makers().find(name);
    if (maker == makers().end())
        return nullptr;
    return maker->second.make({name, type, std::move(notes), std::move(host), maker->second.answer});
}

const std::vector<std::string>& OwnPage::names()
{
    static const std::vector<std::string> NAMES = [] {
        std::vector<std::string> names;
        for (const auto& [name, maker] : makers())
            names.push_back(name);
        return names;
    }();
    return NAMES;
}

OwnPage::OwnPage(Setup setup)
    : _notes(std::move(setup.notes))
    , _host(std::move(setup.host))
    , _name(std::move(setup.name))
    , _type(setup.type)
    , _answer(setup.answer)
{
}

void OwnPage::open()
{
    if (!std::exchange(_isOpen, true))
        prepare();
}

int OwnPage::inflated(int amount, int step)
{
    return life().inflation().getInflatedAmount(amount, step);
}

void OwnPage::say(int variant)
{
    _text = parseText(DialogText::getText(_name, variant));
}

std::string OwnPage::parseText(std::string text) const
{
    return PageActions::parseText(std::move(text), _type, [this] { return _cost; });
}

void OwnPage::setBudget(const Budget& budget, int slot)
{
    _budget = budget;
    _slot = slot;
    const int* before = _notes->get<int>(slot);
    choose(before ? *before : budget.start);
}

void OwnPage::choose(int value)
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

void OwnPage::write(const std::string& word)
{
    open();
    _word = word;
    onWritten();
}

// An answer may close the page, which lives on until it is done.
void OwnPage::onChoice(int choice)
{
    const auto self = shared_from_this();
    open();
    if (choice >= 1 && choice <= int(_choices.size()) && _choices[std::size_t(choice - 1)].isOpen)
        onPicked(choice);
}

void OwnPage::ok()
{
    const auto self = shared_from_this();
    open();
    onOk();
}

void OwnPage::back()
{
    const auto self = shared_from_this();
    open();
    onBack();
}

void OwnPage::endEvent()
{
    constexpr int FAR = 99;
    move(FAR);
}

void OwnPage::ask(const std::string& name, const std::string& text, int cost, std::function<void()> whenYes,
    std::function<void()> whenNo)
{
    // This page waits behind the question.
    const auto self = shared_from_this();
    const auto yes = [self, whenYes = std::move(whenYes)] { whenYes(); };
    const auto no = [self, whenNo = std::move(whenNo)] { whenNo(); };
    const Setup setup{name, _type, _notes, _host, YES_NO};
    _host.ask(std::make_shared<Question>(setup, parseText(text), cost, yes, no));
}

std::optional<std::string> OwnPage::properName(const std::string& what) const
{
    constexpr std::size_t SHORTEST = 3;
    const std::string name = trim(_word);
    if (toLetters(name).size() >= SHORTEST)
        return Utils::capitalizeFirstLetters(name);
    _host.warn(what + " must contain at least 3 characters.");
    return {};
}

bool OwnPage::canDecline() const
{
    return _hasBackButton || _answer == YES_NO || _answer == CHOICE || (_answer == AMOUNT && _chosen > _budget.lowest);
}

void OwnPage::charge(const Expense& expense, bool isCashOnly, std::function<void()> whenPaid)
{
    const auto payment = std::make_shared<Payment>(expense, weak_from_this(), std::move(whenPaid));
    payment->setCashOnly(isCashOnly);
    payment->setUnavoidable(!canDecline());
    _host.settle(payment);
}
