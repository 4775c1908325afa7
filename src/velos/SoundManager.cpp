#include "velos/SoundManager.h"

#include "base/Timer.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/save/SaveManager.h"
#include "life/story/Sounds.h"
#include "stage/AssetManager.h"
#include "stage/SoundChannel.h"
#include "velos/SoundFade.h"

#include <utility>

namespace {

constexpr double BGM_VOLUME = 0.5;
constexpr double SOFTEN = 0.1; // while a special sound plays
constexpr double FADE_SECONDS = 1; // at both ends of an ambience
constexpr double SOFTEN_SECONDS = 0.5, RETURN_SECONDS = 1;
constexpr double MUSIC_PAUSE_SECONDS = 15;
constexpr int FOREVER = 1000000; // times: the sound card repeats without a gap

struct Track {
    std::string name;
    std::shared_ptr<SoundChannel> channel;
    Timer timer; // to its next beginning

    void stop()
    {
        if (channel)
            channel->stop();
        channel.reset();
        name.clear();
        timer.destroy();
    }
    void setVolume(double volume)
    {
        if (channel && channel->volume() != volume)
            channel->setVolume(volume);
    }
};

struct Sound {
    Track music, ambience;
    std::shared_ptr<SoundChannel> special;
    bool isMusicEnabled = true, isSfxEnabled = true, isMuted = false;

    double musicVolume() const { return isMusicEnabled && !isMuted ? BGM_VOLUME : 0; }
    double sfxVolume() const { return isSfxEnabled && !isMuted ? 1 : 0; }
    double softened() const { return special ? SOFTEN : 1; }

    // The switches may have changed meanwhile: at its end a fade asks again.
    void fadeBoth(double seconds)
    {
        fade(music, musicVolume() * softened(), seconds, [this] { return musicVolume() * softened(); });
        fade(ambience, sfxVolume() * softened(), seconds, [this] { return sfxVolume() * softened(); });
    }
    static void fade(Track& track, double volume, double seconds, std::function<double()> volumeAtEnd)
    {
        const auto channel = track.channel;
        if (!channel)
            return;
        SoundFade::start(channel, volume, seconds, [&track, channel, volumeAtEnd] {
            if (track.channel == channel)
                track.setVolume(volumeAtEnd());
        });
    }

    void applyMusicSwitch() { music.setVolume(musicVolume() * softened()); }
    void applySfxSwitch()
    {
        if (!isSfxEnabled && special) {
            std::exchange(special, nullptr)->stop();
            music.setVolume(musicVolume());
        }
        ambience.setVolume(sfxVolume());
    }
};

Sound& sound()
{
    static auto& sound = *new Sound;
    return sound;
}

void save()
{
    SaveManager::saveMuteSettings({sound().isMusicEnabled, sound().isSfxEnabled});
}

}

std::shared_ptr<SoundChannel> SoundManager::playSound(const std::string& name)
{
    if (!sound().isSfxEnabled)
        return nullptr;
    // Later in life money comes and goes too often to be announced each time.
    const bool isMoney = name == Sounds::SFX_EARN || name == Sounds::SFX_PURCHASE;
    const bool isSoft = isMoney && GameManager::instance().gameTimeline().chapterId() > GameTimeline::CHAPTER_1;
    return AssetManager::instance().playSound(name, 0, 0, sound().sfxVolume() * (isSoft ? SOFTEN : 1));
}

void SoundManager::stopSound(const std::shared_ptr<SoundChannel>& channel)
{
    if (channel)
        channel->stop();
}

std::shared_ptr<SoundChannel> SoundManager::playSpecial(const std::string& name)
{
    if (!sound().isSfxEnabled)
        return nullptr;
    const auto channel = AssetManager::instance().playSound(name, 0, 0, sound().sfxVolume());
    if (!channel)
        return nullptr;
    const auto previous = std::exchange(sound().special, channel);
    if (previous)
        previous->stop();
    else
        sound().fadeBoth(SOFTEN_SECONDS);
    channel->endedSignal.addForever([] {
        sound().special.reset();
        sound().fadeBoth(RETURN_SECONDS);
    });
    return channel;
}

std::shared_ptr<SoundChannel> SoundManager::playBgm(const std::string& name, bool force)
{
    Track& music = sound().music;
    if (name == music.name && !force)
        return music.channel;
    const std::string track = name; // it may be the one that is forgotten now
    music.stop();
    const bool isSeamless = track == Sounds::BGM_MAIN || track == Sounds::BGM_FUNERAL;
    music.channel = AssetManager::instance().playSound(track, 0, isSeamless ? FOREVER : 0, sound().musicVolume());
    if (!music.channel)
        return nullptr;
    music.name = track;
    music.channel->endedSignal.addForever([track] {
        Timer& pause = sound().music.timer;
        pause.reset(MUSIC_PAUSE_SECONDS);
        pause.setOnComplete([track] { playBgm(track, true); });
        pause.start();
    });
    return music.channel;
}

void SoundManager::stopBgm()
{
    sound().music.stop();
}

std::shared_ptr<SoundChannel> SoundManager::playAmbient(const std::string& name, bool force)
{
    Track& ambience = sound().ambience;
    if (name == ambience.name && !force)
        return ambience.channel;
    const std::string place = name;
    ambience.stop();
    if (place.empty())
        return nullptr;
    AssetManager& assets = AssetManager::instance();
    const double seconds = assets.soundLength(place) / 1000;
    const bool isTooShortToFade = seconds < 2 * FADE_SECONDS;
    const auto channel = assets.playSound(place, 0, isTooShortToFade ? FOREVER : 0, 0);
    if (!channel)
        return nullptr;
    ambience.channel = channel;
    ambience.name = place;
    const auto volume = [] { return sound().sfxVolume() * sound().softened(); };
    Sound::fade(ambience, volume(), FADE_SECONDS, volume);
    if (isTooShortToFade)
        return channel;
    ambience.timer.reset(seconds - FADE_SECONDS);
    ambience.timer.setOnComplete([channel, place] {
        SoundFade::start(channel, 0, FADE_SECONDS, [channel, place] {
            if (sound().ambience.channel == channel) // the player may have gone elsewhere
                playAmbient(place, true);
        });
    });
    ambience.timer.start();
    return channel;
}

void SoundManager::stopAmbient()
{
    sound().ambience.stop();
}

const std::string& SoundManager::ambientName()
{
    return sound().ambience.name;
}

bool SoundManager::isMusicEnabled()
{
    return sound().isMusicEnabled;
}

void SoundManager::setIsMusicEnabled(bool enabled)
{
    sound().isMusicEnabled = enabled;
    sound().applyMusicSwitch();
    save();
}

bool SoundManager::isSfxEnabled()
{
    return sound().isSfxEnabled;
}

void SoundManager::setIsSfxEnabled(bool enabled)
{
    sound().isSfxEnabled = enabled;
    sound().applySfxSwitch();
    save();
}

void SoundManager::loadMuteSettings(bool isMusicEnabled, bool isSfxEnabled)
{
    sound().isMusicEnabled = isMusicEnabled;
    sound().isSfxEnabled = isSfxEnabled;
    sound().applyMusicSwitch();
    sound().applySfxSwitch();
}

bool SoundManager::muteAll()
{
    return sound().isMuted;
}

void SoundManager::setMuteAll(bool mute)
{
    sound().isMuted = mute;
    sound().applyMusicSwitch();
    sound().applySfxSwitch();
}
