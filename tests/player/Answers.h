#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>

class Character;
class Diary;
class Question;
class TableQuestion;
class Pages;

// What somebody says to a question.
struct Reply {
    bool leadsOn = true; // or it is "No", or a way back
    std::optional<int> value{}; // a choice, from 1, or an amount
    std::string word{};
    std::string text{}; // for the diary; empty when there is nothing to say
    bool isSaidFirst = false; // a whole scene may follow from it
};

// What somebody of simple character answers to the questions of one event.
class Answers {
public:
    // How a reply reaches the question: at once, or by a finger on the screen.
    using Hand = std::function<void(Question&, const Reply&)>;
    static void giveAtOnce(Question& question, const Reply& reply);

    // Nobody has to be talked into their own idea, if it costs nothing.
    Answers(Character& character, Diary& diary, bool isOwnIdea = false, Hand hand = giveAtOnce);

    // To the dialog that waits; false when no answer leads on.
    bool give(Pages& pages);

private:
    Reply decide(TableQuestion& question, int timesAsked);
    Reply decide(Question& question, int timesAsked);
    int pickChoice(const Question& question, int timesAsked);
    int chooseAmount(const Question& question);
    bool saysYes(const std::string& question, int cost);
    bool wants(const std::string& question, int cost);

    Character& _character;
    Diary& _diary;
    const bool _isOwnIdea;
    const Hand _hand;
    std::map<std::string, int> _timesAsked;
    std::map<std::string, bool> _saidYes;
};
