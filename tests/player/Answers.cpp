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

// Nobody can choose half a step of a slider; only its end lies where it likes.
int reachable(int amount, int lowest, int highest, int step)
{
    return amount >= highest ? highest : amount - (amount - lowest) % std::max(step, 1);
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

void Answers::giveAtOnce(Question& question, const Reply& reply)
{
    if (!reply.leadsOn)
        return question.back();
    if (question.answer() == Question::CHOICE)
        return question.onChoice(*reply.value);
    if (reply.value)
        question.choose(*reply.value);
    if (question.answer() == Question::WORD)
        question.write(reply.word);
    question.ok();
}

Answers::Answers(Character& character, Diary& diary, bool isOwnIdea, Hand hand)
    : _character(character)
    , _diary(diary)
    , _isOwnIdea(isOwnIdea)
    , _hand(std::move(hand))
{
}

bool Answers::give(Pages& pages)
{
    constexpr int PATIENCE = 20;
    const std::shared_ptr<Question> question = pages.question();
    if (!question)
        return false;
    const auto table = std::dynamic_pointer_cast<TableQuestion>(question);
    const int timesAsked = _timesAsked[std::to_string(pages.currentPage()) + (table ? "" : question->name())]++;
    if (timesAsked > PATIENCE)
        return false;

    question->open();
    _diary.ask(question->text());
    const int before = money();
    const Reply reply = table ? decide(*table, timesAsked) : decide(*question, timesAsked);
    if (reply.isSaidFirst)
        _diary.answer(reply.text, before);
    _hand(*question, reply);
    if (!reply.isSaidFirst && (!reply.text.empty() || money() != before))
        _diary.answer(reply.text.empty() ? "OK" : reply.text, before);
    return true;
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

Reply Answers::decide(TableQuestion& question, int timesAsked)
{
    const bool declines = timesAsked > 0;
    const DialogData& row = question.row();
    if (row.type() == "Mcq") {
        const std::vector<Question::Choice> choices = question.choices();
        const int choice = declines ? int(choices.size()) : _character.pick(int(choices.size()));
        return {.value = choice, .text = choices[std::size_t(choice - 1)].label};
    }
    if (row.type().starts_with("YesNo")) {
        const bool isYes = saysYes(row.id(), question.cost());
        return {.leadsOn = isYes, .text = isYes ? "Yes" : "No", .isSaidFirst = question.cost() == 0};
    }
    if (row.showBackButton() && (declines || !_character.accepts(row.min())))
        return {.leadsOn = false, .text = "Rather not"};
    if (row.type().starts_with("Scrubber")) {
        const int amount = declines ? question.budget().lowest : _character.amount(question.budget());
        return {.value = amount, .text = dollars(amount)};
    }
    return {};
}

Reply Answers::decide(Question& question, int timesAsked)
{
    const bool isTooDear = question.answer() == Question::AMOUNT && !question.name().starts_with("Set")
        && !_character.accepts(question.budget().lowest);
    if (question.hasBackButton() && (timesAsked > 0 || isTooDear))
        return {.leadsOn = false, .text = "Rather not"};
    switch (question.answer()) {
    case Question::YES_NO: {
        const bool isYes = saysYes(question.name(), question.cost());
        return {.leadsOn = isYes, .text = isYes ? "Yes" : "No"};
    }
    case Question::CHOICE:
    case Question::LIST: {
        const int choice = pickChoice(question, timesAsked);
        return {.value = choice, .text = question.choices().at(std::size_t(choice - 1)).label};
    }
    case Question::AMOUNT: {
        const Budget& budget = question.budget();
        const int amount = timesAsked > 0
            ? budget.lowest
            : reachable(chooseAmount(question), budget.lowest, budget.highest, budget.step);
        const bool isTime = question.name() == "WorkOvertimeDialog";
        return {.value = amount, .text = isTime ? std::to_string(amount) + " hours" : dollars(amount)};
    }
    case Question::WORD: {
        const std::vector<std::string> words = wordsFor(question.name());
        const std::string& word = words[std::size_t(_character.pick(int(words.size())) - 1)];
        return {.word = word, .text = word};
    }
    case Question::OK: break;
    }
    return {};
}

int Answers::pickChoice(const Question& question, int timesAsked)
{
    std::vector<int> open, affordable;
    for (int i = 0; i < int(question.choices().size()); ++i) {
        const Question::Choice& choice = question.choices()[std::size_t(i)];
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

int Answers::chooseAmount(const Question& question)
{
    const Budget& budget = question.budget();
    if (question.name() == "SetJobSalaryDialog")
        return (budget.lowest + budget.highest) / 2;
    if (isDuty(question.name()))
        return _character.appetite() > 0 ? budget.start : budget.lowest;
    // Not even a spender puts more than half of all they have into one thing.
    const int most = std::clamp(money() / 2, budget.lowest, budget.highest);
    return _character.amount(budget.lowest, question.name().starts_with("Set") ? budget.highest : most, budget.step);
}
