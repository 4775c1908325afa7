/*
 * Renders a MIDI file to stereo samples with FluidSynth, with no sound card involved. The synth
 * gets its settings and soundfont, then a player; from there, drawing a block from the synth is
 * what moves the music on. The result holds the samples, the mark of the last whole beat and three
 * seconds of ringing after the player stops.
 */
#include "Orchestra.h"

#include <fluidsynth.h>

#include <memory>
#include <stdexcept>

Performance play(const std::string& soundfont, const std::string& midi)
{
    // Settings, synth and player each need the one before, and locals are destroyed in reverse, so
    // the player goes first.
    const std::unique_ptr<fluid_settings_t, decltype(&delete_fluid_settings)> settings(
        new_fluid_settings(), delete_fluid_settings);
    fluid_settings_setnum(settings.get(), "synth.sample-rate", RATE);
    fluid_settings_setnum(settings.get(), "synth.gain", 0.3);
    fluid_settings_setint(settings.get(), "synth.chorus.active", 0);
    fluid_settings_setnum(settings.get(), "synth.reverb.room-size", 0.55);
    fluid_settings_setnum(settings.get(), "synth.reverb.damp", 0.35);
    fluid_settings_setnum(settings.get(), "synth.reverb.width", 0.9);
    fluid_settings_setnum(settings.get(), "synth.reverb.level", 0.7);
    fluid_settings_setint(settings.get(), "synth.lock-memory", 0);
    // Only the instruments that play are unpacked.
    fluid_settings_setint(settings.get(), "synth.dynamic-sample-loading", 1);
    // The player counts rendered samples instead of the clock, so tempo doesn't depend on how fast
    // the loop below runs.
    fluid_settings_setstr(settings.get(), "player.timing-source", "sample");

    const std::unique_ptr<fluid_synth_t, decltype(&delete_fluid_synth)> synth(
        new_fluid_synth(settings.get()), delete_fluid_synth);
    if (fluid_synth_sfload(synth.get(), soundfont.c_str(), 1) == FLUID_FAILED)
        throw std::runtime_error("can't read " + soundfont);
    const std::unique_ptr<fluid_player_t, decltype(&delete_fluid_player)> player(
        new_fluid_player(synth.get()), delete_fluid_player);
    if (fluid_player_add(player.get(), midi.c_str()) == FLUID_FAILED)
        throw std::runtime_error("can't read " + midi);
    fluid_player_play(player.get());

    // abc2midi closes every track a few ticks after its last bar.
    constexpr int BEAT = 480;
    constexpr int BLOCK = 64;
    Performance performance{{}, 0};
    Wave& wave = performance.wave;
    const auto playOn = [&] {
        const std::size_t at = wave.size();
        wave.resize(at + BLOCK);
        fluid_synth_write_float(
            synth.get(), BLOCK, wave.channels[0].data() + at, 0, 1, wave.channels[1].data() + at, 0, 1);
    };
    while (fluid_player_get_status(player.get()) == FLUID_PLAYER_PLAYING) {
        playOn();
        // Rounds down to a whole beat: 7685 ticks give 7680. Less than one beat gives 0, which
        // leaves the mark unset.
        const int end = fluid_player_get_total_ticks(player.get()) / BEAT * BEAT;
        // Set once, after a block was added, so 0 can only mean not reached.
        if (!performance.lastBar && end && fluid_player_get_current_tick(player.get()) >= end)
            performance.lastBar = wave.size();
    }
    for (std::size_t rest = samples(3) / BLOCK; rest; --rest)
        playOn();
    if (!performance.lastBar)
        throw std::runtime_error("no notes in " + midi);
    return performance;
}
