#pragma once
#include "stage/Container.h"

class Counter;
class Image;
class MovieClip;

// The player: walks while time runs, stands while something is being decided,
// and shows in a bubble that there is time to think.
class Avatar : public Container {
public:
    Avatar();
    ~Avatar() override;

    Signal<> touchedSignal; // the player wants to know what is on their mind

    void init(); // listens to the life
    void deinit();
    void update(); // looks as old as the player is now

    void idle();
    void walk();
    void onShowEvent(); // nobody thinks while somebody talks
    void onHideEvent();
    void setSad(bool isSad); // until told otherwise
    bool isSad() const { return _isSad; }
    void unload(); // its pictures, which are about to be given back

private:
    enum State { NON, THOUGHTS, SICK, OVERTIME };

    void setState(State state);
    void followPlayer();
    void onThoughtsChanged();
    void onTouch(class TouchEvent& event);

    State _state = NON;
    bool _isSad = false;
    std::shared_ptr<Image> _figure, _sickIcon, _overtimeIcon;
    std::shared_ptr<MovieClip> _walk, _thoughtBubble;
    std::shared_ptr<Counter> _counter;
};
