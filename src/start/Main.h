#pragma once
#include "start/Roads.h"

// The life of the program: it starts, goes to the background and comes back,
// is called by links and notifications, and ends.
class Main : public Listener {
public:
    static int run(int argc, char** argv); // until the player leaves

    Main(); // on an open device

    Roads& roads() { return _roads; }
    const std::string& fault() const { return _fault; } // why it can't be played; empty when it can

    // Tells the push service what to send to whom.
    static void updatePushTags();
    static bool isFromSingapore(const std::string& location);

private:
    void startServices();
    static void startSession();
    void onActivate();
    void onDeactivate();
    void onBackKey();
    void onInvoke(std::string url, std::string source);
    void onCommand(std::string command);

    Roads _roads;
    std::string _fault;
};
