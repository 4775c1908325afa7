#include "stage/Mixer.h"

#include "base/Log.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <filesystem>
#include <fstream>
#include <future>
#include <mutex>
#include <utility>

namespace {

constexpr int CHANNELS = 32;
constexpr int MUSIC = CHANNELS; // the one that is read while it plays
constexpr int RATE = 44100;

// Ends are reported on the thread of the sound card: they wait here for the
// next frame.
std::mutex endedMutex;
std::vector<int> ended;

void hasEnded(int channel)
{
    const std::lock_guard lock(endedMutex);
    ended.push_back(channel);
}

void musicHasEnded()
{
    hasEnded(MUSIC);
}

double lengthOf(const std::string& path)
{
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    const auto size = std::streamoff(file.tellg());
    const auto read = [&](std::streamoff from, std::streamoff count) {
        std::string bytes(std::size_t(count), '\0');
        file.seekg(from);
        file.read(bytes.data(), count);
        return bytes;
    };
    const auto number = [](const std::string& bytes, std::size_t at, int count) {
        double value = 0;
        for (int i = count - 1; i >= 0; --i)
            value = value * 256 + static_cast<unsigned char>(bytes[at + std::size_t(i)]);
        return value;
    };
    // The first page says how many samples make a second, the last one how
    // many there are.
    if (size < 64)
        return 0;
    const std::string start = read(0, 64),
                      end = read(std::max<std::streamoff>(0, size - 65536), std::min<std::streamoff>(size, 65536));
    const auto page = end.rfind("OggS");
    if (start.compare(29, 6, "vorbis") != 0 || page == end.npos || page + 14 > end.size())
        return 0;
    const double rate = number(start, 40, 4);
    return rate > 0 ? number(end, page + 6, 8) / rate * 1000 : 0;
}

int mixerVolume(double volume)
{
    return int(std::lround(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME));
}

}

struct Mixer::Sound {
    std::string path;
    double length; // milliseconds
    Mix_Chunk* decoded = nullptr;
    std::future<Mix_Chunk*> coming{};

    bool isMusic() const { return std::filesystem::path(path).filename().string().starts_with("BGM_"); }
    bool isShort() const { return length < 8000; }
    // Half a minute takes longer to decode than a frame may last: that happens
    // beside the game.
    bool isReady()
    {
        if (decoded || isShort())
            return true;
        if (!coming.valid())
            coming = std::async(std::launch::async, [path = path] {
                Mix_Chunk* chunk = Mix_LoadWAV(path.c_str());
                SDL_TLSCleanup(); // what went wrong is kept for each thread
                return chunk;
            });
        if (coming.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
            return false;
        decoded = coming.get();
        return true;
    }
    Mix_Chunk* decode()
    {
        if (!decoded && !(decoded = Mix_LoadWAV(path.c_str())))
            logWarning("The sound " + path + " can't be read: " + Mix_GetError());
        return decoded;
    }
};

struct Mixer::Playing : SoundChannel {
    int channel = -1; // none: nobody hears it
    double secondsLeft = 0;
    bool isOver = false;
    double currentVolume = 1;
    Mix_Chunk* chunk = nullptr; // the part from the start position on
    Mix_Music* music = nullptr;
    std::function<bool()> begin; // while its sound isn't ready yet; says whether it could

    ~Playing() override
    {
        if (chunk)
            Mix_FreeChunk(chunk);
        if (music)
            Mix_FreeMusic(music);
    }
    double volume() const override { return currentVolume; }
    void setVolume(double volume) override
    {
        currentVolume = volume;
        if (isOver || channel < 0)
            return;
        if (channel == MUSIC)
            Mix_VolumeMusic(mixerVolume(volume));
        else
            Mix_Volume(channel, mixerVolume(volume));
    }
    void stop() override
    {
        if (std::exchange(isOver, true) || channel < 0)
            return;
        if (channel == MUSIC)
            Mix_HaltMusic();
        else
            Mix_HaltChannel(channel);
    }
};

Mixer& Mixer::instance()
{
    static auto& mixer = *new Mixer;
    return mixer;
}

void Mixer::open()
{
    SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "ambient"); // beside the player's own music
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudio(RATE, AUDIO_S16SYS, 2, 1024) != 0) {
        logWarning(std::string{"There is no sound: "} + SDL_GetError());
        return;
    }
    _isOpen = true;
    Mix_AllocateChannels(CHANNELS);
    Mix_ChannelFinished(hasEnded);
    Mix_HookMusicFinished(musicHasEnded);
}

void Mixer::close()
{
    for (const auto& playing : _playing)
        playing->stop();
    _playing.clear();
    for (auto& [name, sound] : _sounds) {
        if (sound.coming.valid())
            sound.decoded = sound.coming.get();
        if (sound.decoded)
            Mix_FreeChunk(sound.decoded);
    }
    _sounds.clear();
    if (std::exchange(_isOpen, false)) {
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    ended.clear(); // now nobody adds to it any more
}

void Mixer::addSound(const std::string& name, const std::string& path)
{
    if (_sounds.contains(name))
        return;
    Sound& sound = _sounds[name] = {path, lengthOf(path)};
    // Short ones answer a tap: they must be ready.
    if (_isOpen && !sound.isMusic() && sound.isShort())
        sound.decode();
}

double Mixer::length(const std::string& name) const
{
    const auto found = _sounds.find(name);
    return found == _sounds.end() ? 0 : found->second.length;
}

std::shared_ptr<SoundChannel> Mixer::play(const std::string& name, double start, int loops, double volume)
{
    const auto found = _sounds.find(name);
    if (found == _sounds.end())
        return nullptr;
    Sound& sound = found->second;
    const auto playing = std::make_shared<Playing>();
    start = std::clamp(start, 0.0, sound.length);
    playing->secondsLeft = (sound.length - start) / 1000 * (loops + 1);
    if (_isOpen && sound.isMusic()) {
        for (const auto& other : std::vector(_playing)) {
            if (other->channel == MUSIC)
                other->stop();
        }
        playing->music = Mix_LoadMUS(sound.path.c_str());
        if (playing->music && Mix_FadeInMusicPos(playing->music, loops + 1, 0, start / 1000) == 0)
            playing->channel = MUSIC;
    } else if (_isOpen) {
        playing->begin = [&sound, start, loops, playing = playing.get()] {
            if (!sound.isReady())
                return false;
            if (sound.decode()) {
                constexpr double BYTES = RATE * 4 / 1000.0; // a millisecond of two ears
                const Uint32 skipped = std::min(Uint32(start * BYTES) / 4 * 4, sound.decoded->alen);
                playing->chunk = Mix_QuickLoad_RAW(sound.decoded->abuf + skipped, sound.decoded->alen - skipped);
                playing->channel = Mix_PlayChannel(-1, playing->chunk, loops);
            }
            playing->setVolume(playing->currentVolume);
            return true;
        };
        playing->currentVolume = volume;
        if (playing->begin())
            playing->begin = nullptr;
    }
    playing->setVolume(volume);
    _playing.push_back(playing);
    return playing;
}

void Mixer::advance(double seconds)
{
    std::vector<int> channels;
    {
        const std::lock_guard lock(endedMutex);
        channels.swap(ended);
    }
    // Who begins late goes to the end, so that the oldest on a channel stays first.
    for (const auto& playing : std::vector(_playing)) {
        if (playing->begin && !playing->isOver && playing->begin()) {
            playing->begin = nullptr;
            std::erase(_playing, playing);
            _playing.push_back(playing);
        }
    }
    std::vector<std::shared_ptr<Playing>> finished;
    const auto finish = [&](auto playing) {
        finished.push_back(*playing);
        return _playing.erase(playing);
    };
    // A channel is used again only when its sound is over, so the oldest one
    // on it is the one that ended.
    for (const int channel : channels) {
        const auto oldest = std::find_if(
            _playing.begin(), _playing.end(), [&](const auto& playing) { return playing->channel == channel; });
        if (oldest != _playing.end())
            finish(oldest);
    }
    for (auto playing = _playing.begin(); playing != _playing.end();) {
        const bool isSilent = (*playing)->channel < 0;
        if (isSilent)
            (*playing)->secondsLeft -= seconds;
        if (isSilent && ((*playing)->isOver || (*playing)->secondsLeft <= 1e-9))
            playing = finish(playing);
        else
            ++playing;
    }
    for (const auto& playing : finished) {
        if (!std::exchange(playing->isOver, true))
            playing->endedSignal.dispatch();
    }
}
