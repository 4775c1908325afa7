#pragma once
#include "Filter.h"

#include <array>
#include <cstddef>
#include <string>
#include <vector>

inline std::size_t samples(double seconds)
{
    return std::size_t(seconds * RATE + 0.5);
}

// A stretch of stereo sound.
class Wave {
public:
    std::array<std::vector<float>, 2> channels;

    std::size_t size() const { return channels[0].size(); }
    void resize(std::size_t size);

    void mix(const Wave& other, std::size_t at = 0, double volume = 1);
    void amplify(double factor);
    void filter(const Filter& shape);
    // Adds the walls around: 0 is a field, 1 a stairwell.
    void addRoom(double amount);

    // What rings on after the length is heard at the beginning, so that the end
    // leads into it.
    void loop(std::size_t length);
    // Cuts the silence at both ends, and the end so that it doesn't click.
    void trim();
    void fadeOut(double seconds);

    double peak() const;
    // In LUFS: of the whole, or of its loudest moment.
    double loudness(bool loudestMoment) const;

    void writeOgg(const std::string& path, double quality) const;
};
