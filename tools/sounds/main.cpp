#include "Foley.h"
#include "Orchestra.h"

#include <cmath>
#include <iostream>
#include <map>
#include <optional>

namespace {

// How loud a kind of sound is in its file. The game plays music at half of that,
// so that it stays well below what happens; a place is only felt.
struct Kind {
    double loudness;
    bool loudestMoment;
    double quality;
};
const std::map<std::string, Kind> KINDS{
    {"music", {-18, false, 0.4}},
    {"effects", {-16, true, 0.4}},
    {"ambience", {-30, false, 0.3}},
};
constexpr double HIGHEST_PEAK = 0.84; // the encoder overshoots a little

void make(
    const std::string& soundfont, const Kind& kind, const std::string& target, const std::vector<std::string>& parts)
{
    Performance notes{};
    std::optional<Foley> foley;
    for (const std::string& part : parts)
        if (part.ends_with(".mid"))
            notes = play(soundfont, part);
        else
            foley.emplace(part);

    Wave wave = foley ? foley->perform(notes.wave) : notes.wave;
    const std::size_t loop = !foley ? 0 : foley->loopsAtLastBar() ? notes.lastBar : samples(foley->loopSeconds());
    if (loop)
        wave.loop(loop);
    else {
        wave.trim();
        if (foley && foley->longest() > 0 && wave.size() > samples(foley->longest())) {
            wave.resize(samples(foley->longest()));
            wave.fadeOut(foley->longest() * 0.3);
        }
    }

    const double missing = kind.loudness + (foley ? foley->louder() : 0) - wave.loudness(kind.loudestMoment);
    wave.amplify(std::min(std::pow(10, missing / 20), HIGHEST_PEAK / wave.peak()));
    wave.writeOgg(target, kind.quality);
}

} // namespace

// sounds SOUNDFONT KIND TARGET.ogg PART...
int main(int count, char** words)
try {
    const std::vector<std::string> arguments(words + 1, words + count);
    if (arguments.size() < 4 || !KINDS.count(arguments[1])) {
        std::cerr << "sounds SOUNDFONT music|effects|ambience TARGET.ogg NOTES.mid|LAYERS.sound...\n";
        return 2;
    }
    make(arguments[0], KINDS.at(arguments[1]), arguments[2], {arguments.begin() + 3, arguments.end()});
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
