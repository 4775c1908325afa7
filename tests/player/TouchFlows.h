#pragma once
#include <string>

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

private:
    using Conversation = void (TouchFlows::*)(int data);

    void readOn();

    Character& _character;
    Diary& _diary;
    Finger& _finger;
};
