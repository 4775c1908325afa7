#pragma once
#include "tests/robot/Robot.h"

class Question;
struct Reply;

// Works a page like a player, but in no time: while it answers, no day goes by.
class Finger {
public:
    explicit Finger(Robot& robot)
        : _robot(robot)
    {
    }

    // Once more, before the page changes: is it fit to be seen?
    std::function<void()> beforeTap = [] {};

    Finger& tap(const std::string& what); // a button or a choice, by its picture or its words
    Finger& tap(Point point);
    std::string choose(int choice); // of the buttons with words, from 1; says what it is
    Finger& slideTo(int amount, int which = 1); // of the sliders in sight, the topmost first
    Finger& turnTo(int row); // the wheel, from 0
    Finger& turn(double wheel, int rows); // of the sheet that is open; where it stands, and how far
    Finger& write(const std::string& word); // into the field in sight
    Finger& swipe(); // to the left
    Finger& pull(Point from, double distance); // sideways, and let go at rest
    bool followHint(); // goes where a lesson points, if one does
    std::string read() const; // what the page says: its longest text
    bool sees(const std::string& what) const { return _robot.sees(what); }
    bool reaches(const std::string& what) const { return _robot.reaches(what); }

    void answer(const Question& question, const Reply& reply);

private:
    Robot& _robot;
};
