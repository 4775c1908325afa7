#pragma once
#include <map>
#include <string>

class Character;
class Diary;
class Question;
class TableQuestion;
class Pages;

// What somebody of simple character answers to the questions of one event.
class Answers {
public:
    // Nobody has to be talked into their own idea, if it costs nothing.
    Answers(Character& character, Diary& diary, bool isOwnIdea = false);

    // To the dialog that waits; false when no answer leads on.
    bool give(Pages& pages);

private:
    void answer(TableQuestion& page, int timesAsked);
    void answer(Question& page, int timesAsked);
    std::string decide(Question& page, int timesAsked);
    int pickChoice(const Question& page, int timesAsked);
    int chooseAmount(const Question& page);
    bool saysYes(const std::string& question, int cost);
    bool wants(const std::string& question, int cost);

    Character& _character;
    Diary& _diary;
    const bool _isOwnIdea;
    std::map<std::string, int> _timesAsked;
    std::map<std::string, bool> _saidYes;
};
