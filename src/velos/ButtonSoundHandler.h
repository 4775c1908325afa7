#pragma once
#include "base/Signal.h"

class Event;

// Lets every button on the stage click, except those whose `clicks` is off: they
// have a sound of their own.
class ButtonSoundHandler : public Listener {
public:
    static ButtonSoundHandler& instance(); // listens from the first call on

private:
    ButtonSoundHandler();
    void onTriggered(Event& event);
};
