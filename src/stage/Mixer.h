#pragma once
#include "stage/SoundChannel.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

// Plays the game's sounds by name. Without a loudspeaker nothing is heard, but
// each sound still lasts as long as it does, on the clock of the frames.
class Mixer {
public:
    static Mixer& instance();

    void open();
    void close();

    void addSound(const std::string& name, const std::string& path);
    std::shared_ptr<SoundChannel> play(const std::string& name, double start, int loops, double volume);
    double length(const std::string& name) const; // milliseconds

    int numPlaying() const { return int(_playing.size()); }

    void advance(double seconds); // tells which sounds have ended

private:
    struct Sound;
    struct Playing;

    std::map<std::string, Sound> _sounds;
    std::vector<std::shared_ptr<Playing>> _playing;
    bool _isOpen = false;
};
