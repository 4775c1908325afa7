#pragma once
#include "stage/DisplayObject.h"
#include "stage/Touch.h"

#include <functional>

// Plays the game without a window: turns its clock, taps, drags and types like
// a player, and saves what a player would see. What it can't find or reach it
// says in an exception, which fails the test.
//
//     Robot robot;
//     robot.tap("Play").wait(0.5).tap("btn_ok_big").type("Nadia").shot("name");
class Robot {
public:
    explicit Robot(int width = 960, int height = 640, const std::string& storageFolder = {}); // pixels
    ~Robot();
    Robot(const Robot&) = delete;
    Robot& operator=(const Robot&) = delete;

    Robot& wait(double seconds); // at 60 frames a second
    Robot& frame(double seconds); // a single one that takes so long
    Robot& waitFor(const std::string& what, double atMost = 30); // until it can be seen
    // How long the game took for a frame, together with what the finger did before it.
    std::function<void(double seconds)> whenFrameTook = [](double) {};

    // What is named by its name, its caption or the id of its picture; the
    // topmost one, if there are several.
    DisplayObject* find(const std::string& what) const;
    bool sees(const std::string& what) const { return find(what) != nullptr; }
    Point placeOf(const std::string& what) const; // where a finger reaches it
    bool reaches(const std::string& what) const;
    std::vector<std::string> texts() const; // every caption in sight, from the bottom up
    // What no player should see: words that run over their box, a missing picture.
    std::vector<std::string> faults() const;

    Robot& tap(const std::string& what);
    Robot& tap(double x, double y); // points of the stage
    Robot& drag(Point from, Point to, double seconds = 0.2);
    Robot& press(Point point) { return touch(Touch::BEGAN, point); } // and holds
    Robot& moveTo(Point point) { return touch(Touch::MOVED, point); }
    Robot& release() { return touch(Touch::ENDED, _finger); }

    Robot& type(const std::string& text); // into the field that has the focus
    Robot& key(const std::string& name, bool shift = false);
    Robot& back(); // the back key

    Robot& shot(const std::string& name); // build/shots/<name>.png
    Robot& shotIn(const std::string& folder, const std::string& name);

private:
    Robot& touch(Touch::Phase phase, Point point);

    void time(const std::function<void()>& step);

    Point _finger;
    double _seconds = 0; // that the game has taken since the last frame
};
