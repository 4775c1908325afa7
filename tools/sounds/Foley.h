#pragma once
#include "Wave.h"

#include <map>
#include <random>
#include <string>
#include <vector>

// What a .sound file asks for: a layer a line, a word and what it is like. See
// audio/README.md for the words.
class Foley {
public:
    explicit Foley(const std::string& path);

    // Where the sound starts again, in seconds; 0 where it just ends.
    double loopSeconds() const { return _loopSeconds; }
    bool loopsAtLastBar() const { return _loopsAtLastBar; }
    // The longest that it may last, or 0.
    double longest() const { return _longest; }
    // Decibels above or below others of its kind.
    double louder() const { return _louder; }

    // Puts the notes of the same name, if there are any, under the layers.
    Wave perform(Wave notes);

private:
    using Numbers = std::vector<double>;
    struct Layer {
        std::string kind;
        std::map<std::string, Numbers> words;
        double first(const std::string& word, double otherwise) const;
        Numbers all(const std::string& word, const Numbers& otherwise) const;
    };

    double chance(double from, double to);
    double pinkNoise();
    std::vector<double> moments(const Layer& layer);
    Wave bed(const Layer& layer);
    Wave crowd(const Layer& layer);
    void speak(Wave& wave, const Layer& layer);
    Wave events(const Layer& layer);
    std::vector<float> event(const Layer& layer, double higher);

    std::vector<Layer> _layers;
    double _loopSeconds = 0;
    bool _loopsAtLastBar = false;
    double _longest = 0;
    double _louder = 0;
    std::minstd_rand _dice{1};
    double _pink[3] = {};
};
