#pragma once
#include <memory>
#include <string>

class SoundChannel;

// Everything that the player hears: one piece of music, the sound of one place,
// any number of effects, and now and then a special sound for which music and
// place are turned down.
class SoundManager {
public:
    SoundManager() = delete;

    // None when effects are switched off, or when there is no such sound.
    static std::shared_ptr<SoundChannel> playSound(const std::string& name);
    static void stopSound(const std::shared_ptr<SoundChannel>& channel);
    static std::shared_ptr<SoundChannel> playSpecial(const std::string& name);

    // What already plays goes on, unless it is forced to begin anew.
    static std::shared_ptr<SoundChannel> playBgm(const std::string& name, bool force = false);
    static void stopBgm();
    static std::shared_ptr<SoundChannel> playAmbient(const std::string& name, bool force = false); // empty: silence
    static void stopAmbient();
    static const std::string& ambientName(); // empty: none

    // The player's two switches; writing remembers them on this device.
    static bool isMusicEnabled();
    static void setIsMusicEnabled(bool enabled);
    static bool isSfxEnabled();
    static void setIsSfxEnabled(bool enabled);
    static void loadMuteSettings(bool isMusicEnabled, bool isSfxEnabled); // as remembered

    static bool muteAll(); // while the app is in the background
    static void setMuteAll(bool mute);
};
