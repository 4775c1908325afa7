/*
 * Makes sounds from a text file that describes them in layers. The constructor turns lines into
 * layers and settings; performing then builds a wave for each layer, from the given notes, endless
 * noise, babble or single events, filters it, adds the room and mixes it in at its volume. Random
 * numbers and the memory of the noise are shared by all layers, so a new layer or one more draw
 * changes how the later ones turn out.
 */
#include "Foley.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <numbers>
#include <set>
#include <sstream>
#include <stdexcept>

namespace {

constexpr double CROSSFADE = 1; // seconds in which an endless layer melts into its own beginning

// For amplitudes, not power: -20 gives 0.1, and 0 leaves the sound as it is.
double fromDecibels(double decibels)
{
    return std::pow(10, decibels / 20);
}

// The value at a point from 0 to 1 of a line through all numbers; pitches are
// heard in ratios, so it bends that way.
double glide(const std::vector<double>& points, double at)
{
    if (points.size() == 1)
        return points[0];
    // With 200, 400, 800 and the point 0.75 the place is 1.5, halfway between the last two: 400
    // times the root of 2, about 566. No number may be 0, as they are divided by each other.
    const double place = std::clamp(at, 0.0, 1.0) * double(points.size() - 1);
    // At the very end the place is the last number itself; the limit keeps its right neighbour
    // inside the list.
    const std::size_t i = std::min(std::size_t(place), points.size() - 2);
    return points[i] * std::pow(points[i + 1] / points[i], place - double(i));
}

} // namespace

// A word without numbers behind it counts as missing.
double Foley::Layer::first(const std::string& word, double otherwise) const
{
    const auto found = words.find(word);
    return found == words.end() || found->second.empty() ? otherwise : found->second[0];
}

// The numbers in the file replace the whole default, so the list may be shorter than the default;
// callers check the size before they use optional numbers.
Foley::Numbers Foley::Layer::all(const std::string& word, const Numbers& otherwise) const
{
    const auto found = words.find(word);
    return found == words.end() || found->second.empty() ? otherwise : found->second;
}

Foley::Foley(const std::string& path)
{
    static const std::set<std::string> kinds{"notes", "noise", "crowd", "tone", "puff", "strike"};
    static const std::set<std::string> known{"volume", "at", "every", "times", "apart", "climb", "stray", "pitch",
        "rise", "hold", "fade", "partials", "tremble", "width", "band", "swell", "voices", "pan", "room"};
    std::ifstream file(path);
    std::string text;
    for (int number = 1; std::getline(file, text); ++number) {
        const auto complain = [&](const std::string& what) {
            throw std::runtime_error(path + ":" + std::to_string(number) + ": " + what);
        };
        // Everything from a # on is a remark.
        std::istringstream line(text.substr(0, text.find('#')));
        Layer layer;
        if (!(line >> layer.kind))
            continue;
        // Numbers directly after the kind are kept under the empty word, later ones under the word
        // before them: "strike at 0 2 volume -6" gives "at" two numbers and "volume" one.
        Numbers* numbers = &layer.words[""];
        for (std::string word; line >> word;) {
            if (std::isalpha(static_cast<unsigned char>(word[0]))) {
                if (!known.count(word))
                    complain("no such word: " + word);
                numbers = &layer.words[word];
            } else {
                std::istringstream digits(word);
                double value;
                // The second test refuses a number with something stuck to it, such as "3x".
                if (!(digits >> value) || !digits.eof())
                    complain("no number: " + word);
                numbers->push_back(value);
            }
        }
        const double value = layer.first("", 0);
        if (layer.kind == "loop") {
            _loopSeconds = value;
            // A loop of 0, or without a number, leaves the length open here.
            _loopsAtLastBar = value == 0;
        } else if (layer.kind == "longest")
            _longest = value;
        else if (layer.kind == "louder")
            _louder = value;
        else if (_loopSeconds == 0 && (layer.kind == "noise" || layer.kind == "crowd"))
            complain(layer.kind + " has no end: say first where the sound loops");
        else if (kinds.count(layer.kind))
            _layers.push_back(std::move(layer));
        else
            complain("no such layer: " + layer.kind);
    }
}

// Evenly spread, with both ends possible.
double Foley::chance(double from, double to)
{
    return from + (to - from) * double(_dice() - _dice.min()) / double(_dice.max() - _dice.min());
}

// White noise plus three smoothed copies of it, each with a different memory, so low pitches are
// stronger than high ones. The memory lasts from call to call.
double Foley::pinkNoise()
{
    const double white = chance(-1, 1);
    _pink[0] = 0.99765 * _pink[0] + white * 0.0990460;
    _pink[1] = 0.96300 * _pink[1] + white * 0.2965164;
    _pink[2] = 0.57000 * _pink[2] + white * 1.0526913;
    return (_pink[0] + _pink[1] + _pink[2] + white * 0.1848) * 0.25;
}

Wave Foley::perform(Wave notes)
{
    // As strong as one event, so that volumes in the file compare.
    if (notes.size())
        notes.amplify(0.5 / notes.peak());
    Wave all;
    // Without a "notes" layer the notes are mixed in once at the end, as they are.
    bool placed = false;
    for (const Layer& layer : _layers) {
        Wave wave;
        if (layer.kind == "notes") {
            placed = true;
            for (double at : moments(layer))
                wave.mix(notes, samples(at));
        } else if (layer.kind == "noise")
            wave = bed(layer);
        else if (layer.kind == "crowd")
            wave = crowd(layer);
        else
            wave = events(layer);
        // The first number cuts off what is below, the second what is above, and 0 leaves that
        // side open: "band 0 800" only takes away the highs.
        const Numbers band = layer.all("band", {0, 0});
        if (band[0] > 0)
            wave.filter(Filter::highPass(band[0]));
        if (band.size() > 1 && band[1] > 0)
            wave.filter(Filter::lowPass(band[1]));
        wave.addRoom(layer.first("room", 0));
        all.mix(wave, 0, fromDecibels(layer.first("volume", 0)));
    }
    if (!placed)
        all.mix(notes);
    return all;
}

// When the events of a layer happen: at the given seconds, or scattered with one
// in each stretch of the loop.
std::vector<double> Foley::moments(const Layer& layer)
{
    std::vector<double> moments = layer.all("at", {});
    if (const double every = layer.first("every", 0); every > 0) {
        // Stretches are fitted to the loop: 20 seconds with one event every 6 give 3 stretches of
        // 6.67 seconds.
        const int count = std::max(1, int(_loopSeconds / every));
        for (int i = 0; i < count; ++i)
            moments.push_back((i + chance(0.05, 0.95)) * _loopSeconds / count);
    }
    // A layer that names no time sounds once, at the start.
    if (moments.empty())
        moments.push_back(0);
    return moments;
}

// Noise without an end: wind, traffic, air conditioning.
Wave Foley::bed(const Layer& layer)
{
    // The wave is longer than the loop by the crossfade. Its start fades in just as the part
    // behind the loop's end fades out; by the square roots the squares of both volumes add up to
    // 1, so the noise keeps its strength where the two overlap.
    const std::size_t length = samples(_loopSeconds), melt = samples(CROSSFADE);
    const Numbers swell = layer.all("swell", {1, 0});
    // Rounded to whole swells, so that the volume at the end of the loop meets the one at its
    // start: 20 seconds with swells of 6 give 3.
    const double breaths = std::max(1.0, std::round(_loopSeconds / swell[0]));
    const double depth = swell.size() > 1 ? swell[1] : 0.5;
    Wave wave;
    wave.resize(length + melt);
    for (auto& channel : wave.channels) {
        // Drawn for each channel, so the two sides don't swell in step.
        const double phase = chance(-0.5, 0.5);
        for (std::size_t i = 0; i < channel.size(); ++i) {
            const double turn = 2 * std::numbers::pi * (breaths * double(i) / double(length)) + phase;
            // Stays between 1 - depth and 1, as the bracket runs from 0 to 1 at most.
            double volume = 1 - depth * (0.5 + 0.35 * std::cos(turn) + 0.15 * std::cos(3 * turn + 1));
            if (i < melt)
                volume *= std::sqrt(double(i) / double(melt));
            else if (i >= length)
                volume *= std::sqrt(double(length + melt - i) / double(melt));
            channel[i] = float(pinkNoise() * volume);
        }
    }
    return wave;
}

// People talking at once, too many to understand one.
Wave Foley::crowd(const Layer& layer)
{
    Wave wave;
    const int voices = int(layer.first("voices", 12));
    for (int i = 0; i < voices; ++i)
        speak(wave, layer);
    // Independent voices grow with the root of their number, so 12 are turned down to 0.29 and a
    // larger crowd isn't much louder.
    wave.amplify(1 / std::sqrt(voices));
    return wave;
}

void Foley::speak(Wave& wave, const Layer& layer)
{
    // The first two resonances of the mouth in ah, eh, ee, oh, oo, er.
    constexpr double VOWELS[][2] = {{750, 1200}, {530, 1850}, {300, 2250}, {500, 900}, {330, 800}, {500, 1400}};
    const Numbers range = layer.all("pitch", {100, 230});
    const double pitch = chance(range[0], range[1]);
    const double mouth = 0.9 + 0.3 * std::clamp((pitch - 100) / 200, 0.0, 1.0); // small heads ring higher
    const double right = chance(0.1, 0.9), near = chance(0.4, 1);
    Filter throat = Filter::lowPass(2400, 0.5);
    Filter first = Filter::bandPass(500, 6), second = Filter::bandPass(1400, 9);
    // The part of the vibration already done, from 0 to 1. It runs on from one syllable to the
    // next.
    double turn = 0;
    double at = chance(0, 3);
    // Asked only between sentences, so the last one may run past the end of the loop and make the
    // wave longer.
    while (at < _loopSeconds) {
        const int syllables = int(chance(3, 14));
        for (int i = 0; i < syllables; ++i) {
            const double length = chance(0.1, 0.26);
            // The draw may be exactly 6, which the limit turns into the last vowel.
            const auto& vowel = VOWELS[std::min(5, int(chance(0, 6)))];
            first.turnInto(Filter::bandPass(vowel[0] * mouth, 5));
            second.turnInto(Filter::bandPass(vowel[1] * mouth, 8));
            // A sentence sinks in pitch: the first of ten syllables starts at 1.12 times the
            // speaker's pitch, the last at 0.895, before chance shifts them.
            const double from = pitch * (1.12 - 0.25 * i / syllables) * chance(0.93, 1.1);
            const double to = from * chance(0.88, 1.08);
            const double stress = near * chance(0.4, 1);
            const double hiss = chance(0, 1) < 0.4 ? 0.25 : 0; // some begin with an s or a t
            const std::size_t count = samples(length), start = samples(at);
            wave.resize(std::max(wave.size(), start + count));
            for (std::size_t s = 0; s < count; ++s) {
                const double part = double(s) / double(count);
                turn += (from + (to - from) * part) / RATE;
                turn -= std::floor(turn);
                const double breath = pinkNoise();
                // A sawtooth from -1 to 1 with a little breath, dulled by the throat; the two
                // resonances then make a vowel of it.
                const double voice = throat(2 * turn - 1 + 0.1 * breath);
                // Starts and ends at 0, so syllables don't click.
                const double open = std::pow(std::sin(std::numbers::pi * part), 0.6);
                double out = (first(voice) * 1.6 + second(voice) * 1.1) * open;
                if (part < 0.3)
                    out += hiss * breath * std::sin(std::numbers::pi * part / 0.3) * 0.3;
                const std::size_t place = start + s;
                // The squares of the two sides add up to 1, so a voice is equally strong wherever
                // it stands.
                wave.channels[0][place] += float(out * stress * std::sqrt(1 - right));
                wave.channels[1][place] += float(out * stress * std::sqrt(right));
            }
            at += length * chance(0.9, 1.1);
        }
        at += chance(0.4, 4);
    }
}

Wave Foley::events(const Layer& layer)
{
    const int times = int(layer.first("times", 1));
    const double apart = layer.first("apart", 0.2), climb = layer.first("climb", 1);
    const double stray = layer.first("stray", 0);
    const Numbers pan = layer.all("pan", {0});
    Wave wave;
    for (double moment : moments(layer)) {
        // Drawn once for each moment, so the repeats of one event stay in tune with each other.
        const double higher = 1 + chance(-stray, stray);
        const double place = pan.size() > 1 ? chance(pan[0], pan[1]) : pan[0];
        for (int i = 0; i < times; ++i) {
            // Each repeat is higher by the same ratio: a climb of 1.5 gives 1, 1.5, 2.25.
            const std::vector<float> sound = event(layer, higher * std::pow(climb, i));
            // A third number lets it pass by, from one side to the other.
            const double way = pan.size() > 2 ? pan[2] * (place < 0 ? 1 : -1) : 0;
            // Chance shifts the repeats but not the first, whose distance is 0.
            const std::size_t at = samples(moment + i * apart * (1 + chance(-stray, stray)));
            wave.resize(std::max(wave.size(), at + sound.size()));
            for (std::size_t s = 0; s < sound.size(); ++s) {
                // A pan of -1 is left, 0 the middle and 1 right. A sound that passes by may go
                // beyond these, and the limits keep the roots valid.
                const double right = std::clamp(0.5 + (place + way * double(s) / double(sound.size())) / 2, 0.0, 1.0);
                wave.channels[0][at + s] += float(sound[s] * std::sqrt(1 - right));
                wave.channels[1][at + s] += float(sound[s] * std::sqrt(right));
            }
        }
    }
    return wave;
}

// Makes one event in a single channel; events() places it between left and right. The tremble
// bends the pitch of a tone but the volume of a puff, and a struck sound ignores it.
std::vector<float> Foley::event(const Layer& layer, double higher)
{
    const double rise = layer.first("rise", 0.003), hold = layer.first("hold", 0), fade = layer.first("fade", 0.2);
    const Numbers pitch = layer.all("pitch", {440});
    const int partials = int(layer.first("partials", 1));
    const Numbers tremble = layer.all("tremble", {0, 0}); // times a second, and how deep
    const double width = layer.first("width", 1); // of a puff: small whistles, large rushes
    std::vector<float> sound(samples(rise + hold + fade));
    Filter air, air2;
    double turn = 0;
    for (std::size_t i = 0; i < sound.size(); ++i) {
        const double time = double(i) / RATE, part = double(i) / double(sound.size());
        const double hertz = glide(pitch, part) * higher;
        const double shake = std::sin(2 * std::numbers::pi * tremble[0] * time);
        double out = 0;
        if (layer.kind == "tone") {
            // Adds up the vibration step by step because the pitch may change on the way; pitch
            // times time would jump ahead. Dropping whole turns changes nothing, as the partials
            // are whole multiples.
            turn += hertz * (1 + (tremble.size() > 1 ? tremble[1] : 0) * shake) / RATE;
            turn -= std::floor(turn);
            // Partials stop at 17640 Hz, since those above half the sample rate would come back as
            // wrong, lower pitches.
            for (int n = 1; n <= partials && n * hertz < RATE * 0.4; ++n)
                out += std::sin(2 * std::numbers::pi * n * turn) / n;
        } else if (layer.kind == "puff") {
            // Reshaping the filters for each sample would be slow; every 32 is still over 1300
            // times a second. The first sample is included, so they are set before use.
            if (i % 32 == 0) {
                air.turnInto(Filter::bandPass(hertz, 1 / width));
                air2.turnInto(Filter::bandPass(hertz, 0.7 / width));
            }
            out = air2(air(pinkNoise())) * 3 * (1 + (tremble.size() > 1 ? tremble[1] : 0) * shake);
        } else {
            // A struck bar, cup or key: uneven partials, the high ones die first.
            constexpr double RATIOS[] = {1, 2.76, 5.4, 8.9};
            for (double ratio : RATIOS)
                if (ratio * hertz < RATE * 0.4)
                    out += std::sin(2 * std::numbers::pi * ratio * hertz * time) * std::exp(-time * 5 * ratio / fade)
                        / ratio;
        }
        double volume = 1;
        if (time < rise)
            volume = 0.5 - 0.5 * std::cos(std::numbers::pi * time / rise);
        else if (time > rise + hold) {
            // Squared, so the sound falls quickly at first: halfway through the fade a quarter is
            // left.
            const double left = 1 - (time - rise - hold) / fade;
            volume = left * left;
        }
        sound[i] = float(out * volume * 0.5);
    }
    return sound;
}
