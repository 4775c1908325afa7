#pragma once
#include <functional>
#include <string>
#include <vector>

class Character;
class Diary;
class Finger;

// The longer conversations of Flows, held on the screen. Whatever has no function
// here is a page to read: it gets an OK until it is gone.
class TouchFlows {
public:
    TouchFlows(Character& character, Diary& diary, Finger& finger)
        : _character(character)
        , _diary(diary)
        , _finger(finger)
    {
    }

    void answer(const std::string& className, int data); // the page that is open now

    // The big decisions: what Plans has chosen is done on the pages of its life card.
    // False where nobody knows these pages yet.
    bool play(const std::string& lifeCard, const std::vector<int>& choices);

private:
    using Conversation = void (TouchFlows::*)(int data);
    using Decision = void (TouchFlows::*)(const std::vector<int>& choices);

    void readOn();
    void readUntil(const char* button, const std::function<void()>& answerPage);
    void buyHome(const std::vector<int>& choices);
    void buyCar(const std::vector<int>& choices);
    void seeVisitor(const std::vector<int>&) {} // who comes by because of the card

    Character& _character;
    Diary& _diary;
    Finger& _finger;
};
