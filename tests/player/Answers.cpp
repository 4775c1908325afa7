#include "tests/player/Answers.h"

#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/person/Kids.h"
#include "life/questions/Question.h"
#include "life/questions/TableQuestion.h"
#include "life/story/Pages.h"
#include "tests/player/Character.h"
#include "tests/player/Diary.h"
#include "tests/player/Purse.h"

#include <algorithm>

namespace {

// "Cooking ($21)" costs 21.
int priceIn(const std::string& label)
{
    const auto sign = label.find('$');
    return sign == std::string::npos ? 0 : std::atoi(replaceAll(label.substr(sign + 1), ",", "").c_str());
}

// Here nobody thinks of fun: it is what seems usual, or nothing at all.
bool isDuty(const std::string& page)
{
    return page == "SetParentsAllowanceDialog" || page == "SetRegularSavingsAmountDialog" || page == "DonationDialog";
}

// Who has asked for a job takes it.
bool isAskedFor(const std::string& page)
{
    return page.starts_with("FindNewJob") || page.starts_with("FoundNewJob");
}

std::vector<std::string> namesForTheBaby()
{
    const Kids& kids = life().kids();
    const int baby = kids.getNumKids() - 1;
    std::vector<std::string> names{"Hui Min", "Priya", "Nurul", "Clara", "Grace", "Siti"};
    if (kids.getKidAt(baby).isMale())
        names = {"Adam", "Daniel", "Kai", "Arjun", "Wei Jie", "Hakim"};
    for (int i = 0; i < baby && names.size() > 1; ++i)
        std::erase(names, kids.getKidAt(i).name());
    return names;
}

std::vector<std::string> wordsFor(const std::string& page)
{
    if (page == "KidNamingDialog")
        return namesForTheBaby();
    if (page.starts_with("SetJob"))
        return {"Beekeeper", "Lift Inspector", "Translator", "Pilot"};
    return {"Chess", "Baking", "Ukulele", "Pottery", "Birdwatching"};
}

}

Answers::Answers(Character& character, Diary& diary, bool isOwnIdea)
    : _character(character)
    , _diary(diary)
    , _isOwnIdea(isOwnIdea)
{
}

bool Answers::give(Pages& pages)
{
    constexpr int PATIENCE = 20;
    const auto table = std::dynamic_pointer_cast<TableQuestion>(pages.question());
    const auto own = table ? nullptr : pages.question();
    const int timesAsked = _timesAsked[std::to_string(pages.currentPage()) + (own ? own->name() : "")]++;
    if (timesAsked > PATIENCE)
        return false;
    if (own)
        answer(*own, timesAsked);
    else if (table)
        answer(*table, timesAsked);
    return own || table;
}

// Who is asked again could not pay, or has to choose something: then it is the
// other answer.
bool Answers::saysYes(const std::string& question, int cost)
{
    const auto earlier = _saidYes.find(question);
    const bool isYes = earlier != _saidYes.end() ? !earlier->second : wants(question, cost);
    return _saidYes[question] = isYes;
}

bool Answers::wants(const std::string& question, int cost)
{
    if (isAskedFor(question) || (_isOwnIdea && cost == 0) || _character.accepts(cost))
        return true;
    // Who wouldn't spend that much on an evening may spend it on a daughter or a father.
    if (question.starts_with("KidUni") || question.starts_with("KidneyGive"))
        return _character.dares(cost);
    return question == "DadDialysisPaymentDialog" && _character.pick(2) == 1;
}

void Answers::answer(TableQuestion& page, int timesAsked)
{
    const bool declines = timesAsked > 0;
    page.open();
    _diary.ask(page.text());
    const int before = money();
    const DialogData& row = page.row();
    if (row.type() == "Mcq") {
        const std::vector<Question::Choice> choices = page.choices();
        const int choice = declines ? int(choices.size()) : _character.pick(int(choices.size()));
        page.onChoice(choice);
        _diary.answer(choices[std::size_t(choice - 1)].label, before);
    } else if (row.type().starts_with("YesNo")) {
        const bool isYes = saysYes(row.id(), page.cost());
        const std::string answer = isYes ? "Yes" : "No";
        const bool isFree = page.cost() == 0; // then a whole scene may follow from it
        if (isFree)
            _diary.answer(answer, before);
        isYes ? page.yes() : page.no();
        if (!isFree)
            _diary.answer(answer, before);
    } else if (row.showBackButton() && (declines || !_character.accepts(row.min()))) {
        _diary.answer("Rather not", before);
        page.back();
    } else if (row.type().starts_with("Scrubber")) {
        const int amount = declines ? row.min() : _character.amount(row.min(), row.max(), row.step());
        page.choose(amount);
        page.ok();
        _diary.answer(dollars(amount), before);
    } else {
        page.ok();
        if (money() != before)
            _diary.answer("OK", before);
    }
}

void Answers::answer(Question& page, int timesAsked)
{
    page.open();
    _diary.ask(page.text());
    const int before = money();
    const bool isTooDear = page.answer() == Question::AMOUNT && !page.name().starts_with("Set")
        && !_character.accepts(page.budget().lowest);
    if (page.hasBackButton() && (timesAsked > 0 || isTooDear)) {
        _diary.answer("Rather not", before);
        return page.back();
    }
    const std::string answer = decide(page, timesAsked);
    if (!answer.empty())
        _diary.answer(answer, before);
}

// Answers, and says what.
std::string Answers::decide(Question& page, int timesAsked)
{
    switch (page.answer()) {
    case Question::YES_NO: {
        const bool isYes = saysYes(page.name(), page.cost());
        isYes ? page.yes() : page.no();
        return isYes ? "Yes" : "No";
    }
    case Question::CHOICE:
    case Question::LIST: {
        const int choice = pickChoice(page, timesAsked);
        const std::string label = page.choices().at(std::size_t(choice - 1)).label;
        if (page.answer() == Question::CHOICE) {
            page.onChoice(choice);
        } else {
            page.choose(choice);
            page.ok();
        }
        return label;
    }
    case Question::AMOUNT: {
        const int amount = timesAsked > 0 ? page.budget().lowest : chooseAmount(page);
        page.choose(amount);
        page.ok();
        return page.name() == "WorkOvertimeDialog" ? std::to_string(amount) + " hours" : dollars(amount);
    }
    case Question::WORD: {
        const std::vector<std::string> words = wordsFor(page.name());
        const std::string word = words[std::size_t(_character.pick(int(words.size())) - 1)];
        page.write(word);
        page.ok();
        return word;
    }
    case Question::OK: break;
    }
    const int before = money();
    page.ok();
    return money() == before ? "" : "OK";
}

int Answers::pickChoice(const Question& page, int timesAsked)
{
    std::vector<int> open, affordable;
    for (int i = 0; i < int(page.choices().size()); ++i) {
        const Question::Choice& choice = page.choices()[std::size_t(i)];
        if (!choice.isOpen)
            continue;
        open.push_back(i + 1);
        if (priceIn(choice.label) <= money() / 2)
            affordable.push_back(i + 1);
    }
    const std::vector<int>& choices = affordable.empty() ? open : affordable;
    if (choices.empty())
        return 1;
    return timesAsked % 2 ? choices.back() : choices[std::size_t(_character.pick(int(choices.size())) - 1)];
}

int Answers::chooseAmount(const Question& page)
{
    const Budget& budget = page.budget();
    if (page.name() == "SetJobSalaryDialog")
        return (budget.lowest + budget.highest) / 2;
    if (isDuty(page.name()))
        return _character.appetite() > 0 ? budget.start : budget.lowest;
    // Not even a spender puts more than half of all they have into one thing.
    const int most = std::clamp(money() / 2, budget.lowest, budget.highest);
    return _character.amount(budget.lowest, page.name().starts_with("Set") ? budget.highest : most, budget.step);
}
