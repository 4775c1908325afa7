#pragma once
#include "base/Signal.h"

#include <cstdint>
#include <string>

// How the game comes up: as it stands for players, without a window for tests.
struct DeviceOptions {
    int width = 1152, height = 768; // pixels of a new window
    bool headless = false; // no window, no sound, and no frames but those asked for
    std::string storageFolder; // empty: the system's own place for this player
    std::string url, source; // what the program was called with, and by whom
};

// The phone or computer that the game runs on: its window, its back key, its
// folders, going to the background and coming back.
class Device {
public:
    static Device& instance();

    // False when there is nothing to draw on; `error` then says so in a
    // sentence for the player.
    bool open(const DeviceOptions& options = {});
    const std::string& error() const { return _error; }
    void close();
    void complain(const std::string& text); // before there are letters of our own: in the system's message box

    void run(); // frame after frame, until exit
    void frame(double seconds); // a single one, for tests: what happened, what moves, the picture
    void show(); // what is on the stage, without waiting for the next frame
    void exit() { _isExiting = true; }
    bool isExiting() const { return _isExiting; }

    // While frames are stopped the animation clock stands still; replies and
    // ends of sounds still arrive.
    void startFrames();
    void stopFrames();

    Signal<> activatedSignal;
    Signal<> deactivatedSignal;
    Signal<> backKeySignal; // Escape, where there is no such key
    Signal<std::string /*url*/, std::string /*source*/> invokedSignal;

    bool isHeadless() const { return _options.headless; }
    static bool isDebugger(); // a developer is looking inside
    void keepAwake(bool awake); // the screen stays lit without a touch
    static bool openAddress(const std::string& url); // in the system's browser; only http, https and mailto

    // A file or folder that came with the game ("sysdata", "atlas/shared"),
    // with its whole path; empty when there is none.
    static std::string gameFile(const std::string& name);
    const std::string& storageFolder() const { return _options.storageFolder; } // ends in "/"

private:
    Device() = default;
    void openCanvas(); // in memory, when there shall be no window
    bool openWindow();
    void openRecords();
    void fitStage();

    void handleEvents();
    void onWindowChanged(int change);
    void serve(double seconds); // what goes on in the background too
    void setActive(bool isActive);

    DeviceOptions _options;
    std::string _error;
    bool _isExiting = false, _isActive = true, _framesRun = true;
    uint64_t _lastFrame = 0, _shownLook = 0;
};
