/*
 * Loads pictures, sounds and fonts, and hands out pictures by name. Paths are first collected in a
 * queue; loadQueue then sorts them by kind into a Load, whose threads decode the pictures while
 * the animation clock calls its advance. There the decoded sheets are cut into named textures and
 * put into the store's atlases, in the order of the sheets. A picture that no atlas holds is read
 * on the spot, on the thread that asks for it. Threads touch only the sheets, their ready flags
 * and the counters of the Load, not the atlases.
 */
#include "stage/AssetManager.h"

#include "base/AnimationClock.h"
#include "base/Log.h"
#include "base/Text.h"
#include "stage/Device.h"
#include "stage/Lettering.h"
#include "stage/Mixer.h"
#include "stage/TexturePixels.h"

#include <SDL_thread.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <semaphore>
#include <thread>
#include <utility>

namespace fs = std::filesystem;

namespace {

// What a loaded picture file gives: its pixels, and where each picture lies.
struct Sheet {
    // The path as it was queued, the key of the atlas, and the picture to decode, which an .xml
    // names inside itself.
    std::string file, name, image;
    double scale = 2;
    std::vector<std::pair<std::string, Rectangle>> pictures; // pixels
    Bitmap bitmap;
};

// The space before the name keeps "x" from being found at the end of a longer name. An attribute
// that is absent gives an empty string.
std::string attribute(const std::string& element, const std::string& name)
{
    const std::string start = " " + name + "=\"";
    const auto from = element.find(start);
    if (from == std::string::npos)
        return {};
    const auto text = from + start.size();
    return element.substr(text, element.find('"', text) - text);
}

// Reads only the description; the bitmap stays empty until somebody decodes the image. A file that
// isn't an .xml is its own image and lists no pictures.
Sheet readSheet(const fs::path& path)
{
    Sheet sheet;
    sheet.file = path.string();
    sheet.name = path.stem().string();
    if (lowerCase(path.extension().string()) != ".xml") {
        sheet.image = path.string();
        return sheet;
    }
    std::ifstream file(path);
    // Each piece ends where an element closes, so no attribute may contain a '>'.
    for (std::string element; std::getline(file, element, '>');) {
        if (element.find("<atlas") != std::string::npos) {
            sheet.image = (path.parent_path() / attribute(element, "image")).string();
            sheet.scale = toNumber(attribute(element, "scale"));
        } else if (element.find("<picture") != std::string::npos) {
            const auto number = [&](const char* name) { return toNumber(attribute(element, name)); };
            sheet.pictures.push_back(
                {attribute(element, "name"), {number("x"), number("y"), number("width"), number("height")}});
        }
    }
    return sheet;
}

// Stands in for pictures that can't be read: as large as they are, and not to
// be overlooked.
Bitmap checks(const Sheet& sheet)
{
    // The size grows to the furthest edge of the listed pictures, so that every region cut out
    // later lies inside. Without a list it stays 64 by 64.
    int width = 64, height = 64;
    for (const auto& [name, pixels] : sheet.pictures) {
        width = std::max(width, int(pixels.right()));
        height = std::max(height, int(pixels.bottom()));
    }
    Bitmap bitmap(width, height);
    constexpr int SIZE = 16;
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x)
            bitmap.at(x, y) = (x / SIZE + y / SIZE) % 2 ? 0xFFE91E8C : 0xFFFFFFFF;
    }
    return bitmap;
}

// Empties the sheet's bitmap, as the pixels move into the texture; a sheet can be used for this
// once.
AssetManager::Atlas toAtlas(Sheet& sheet)
{
    AssetManager::Atlas atlas;
    std::function<Bitmap()> read = [path = sheet.image] { return Bitmap::readPng(path); };
    if (sheet.bitmap.pixels.empty()) {
        logWarning("The picture " + sheet.image + " can't be read.");
        sheet.bitmap = checks(sheet);
        // The checks stand in no file, so there is nothing from which they could be read again.
        read = nullptr;
    }
    const Texture whole(read, std::move(sheet.bitmap), sheet.scale);
    whole.pixels()->uploaded();
    if (sheet.pictures.empty())
        atlas[sheet.name] = whole;
    for (const auto& [name, pixels] : sheet.pictures) {
        // Sheets are measured in pixels and regions in points: x = 100 at a scale of 2 becomes 50.
        const double scale = sheet.scale;
        atlas[name] = whole.region({pixels.x / scale, pixels.y / scale, pixels.width / scale, pixels.height / scale});
    }
    for (const auto& [name, texture] : atlas)
        texture.setName(name);
    return atlas;
}

}

// Pictures are decoded by several threads at once; each frame takes over those
// that are ready. Few wait to be taken over: together they would need as much
// room as the whole set again.
struct AssetManager::Load : Animated {
    AssetManager* store;
    std::set<std::string> files; // still to be taken over
    std::vector<std::string> sounds;
    bool hasFonts = false;
    // Must not grow once the threads run, since they write into its elements. Each thread writes
    // only the bitmap whose index it has drawn from next.
    std::vector<Sheet> sheets;
    // One flag for each sheet. Setting it hands the bitmap from the decoding thread to the one
    // that takes it over.
    std::vector<std::atomic<bool>> areReady;
    std::atomic<std::size_t> next = 0;
    std::atomic<bool> isCancelled = false;
    static constexpr std::size_t AT_ONCE = 3;
    // One permit for each picture that is being decoded or waits to be taken over.
    std::counting_semaphore<> room{AT_ONCE};
    std::vector<std::thread> threads;
    // How many sheets were taken over, which is also the index of the next one; and how much there
    // was at the start.
    std::size_t taken = 0, total = 0;
    std::function<void(double)> onProgress;

    ~Load() override { join(); }

    // The flag is set before the permits are given out, so that threads woken from waiting for
    // room see it and stop. One in the middle of a picture finishes that first. A second call
    // finds no threads and does nothing.
    void join()
    {
        isCancelled = true;
        room.release(std::ptrdiff_t(threads.size()));
        for (std::thread& thread : threads)
            thread.join();
        threads.clear();
    }

    // Call this once everything is sorted in: it counts the total, and the threads start reading
    // the sheets.
    void begin()
    {
        total = numLeft();
        areReady = std::vector<std::atomic<bool>>(sheets.size());
        for (std::size_t i = 0; i < std::min(AT_ONCE, sheets.size()); ++i)
            threads.emplace_back([this] { decode(); });
    }

    void decode()
    {
        // Indices are drawn in ascending order, so the sheet that takeNext needs next is among
        // those that already hold a permit. Waiting for it can't lock up, even with all room
        // taken.
        for (std::size_t i; room.acquire(), !isCancelled && (i = next++) < sheets.size();) {
            sheets[i].bitmap = Bitmap::readPng(sheets[i].image);
            // Also set when reading failed; the empty bitmap is then replaced by checks in
            // toAtlas.
            areReady[i] = true;
            areReady[i].notify_one();
        }
        SDL_TLSCleanup(); // what went wrong is kept for each thread
    }

    // Fonts count as one. Sounds are removed when taken over but sheets stay in the list, so these
    // are subtracted: fonts, 4 sounds and 10 sheets of which 3 are taken leave 12.
    std::size_t numLeft() const { return hasFonts + sounds.size() + sheets.size() - taken; }

    // One font, sound or atlas; false when the next one isn't decoded yet.
    bool takeNext(bool waits)
    {
        // Needs something left to take: with nothing left, the index below would lie past the last
        // sheet.
        if (std::exchange(hasFonts, false)) {
            Lettering::preload();
        } else if (!sounds.empty()) {
            Mixer::instance().addSound(fs::path(sounds.back()).stem().string(), sounds.back());
            files.erase(sounds.back());
            sounds.pop_back();
        } else {
            if (waits)
                areReady[taken].wait(false);
            if (!areReady[taken])
                return false;
            Sheet& sheet = sheets[taken++];
            files.erase(sheet.file);
            store->_atlases[sheet.name] = toAtlas(sheet);
            // Only now has the bitmap left the sheet, so another may be decoded.
            room.release();
        }
        return true;
    }

    void advance(double) override
    {
        // Without a player who watches, nobody needs the frames between.
        const bool allAtOnce = Device::instance().isHeadless();
        const auto started = std::chrono::steady_clock::now();
        constexpr auto ENOUGH = std::chrono::milliseconds(12);
        // The time is looked at after each piece, so every frame takes at least one if it is
        // ready, and a large one may run past the limit.
        while (numLeft() > 0 && takeNext(allAtOnce)) {
            if (!allAtOnce && std::chrono::steady_clock::now() - started > ENOUGH)
                break;
        }
        // Holds on to this object until the end of the method, though store and clock let go of
        // it. The store's pointer is cleared before the callback, which may therefore start the
        // next loading.
        const auto self = numLeft() == 0 ? std::exchange(store->_load, nullptr) : nullptr;
        if (self) {
            AnimationClock::instance().remove(this);
            join();
        }
        // With 5 of 20 left this tells 0.75. An empty load goes straight to 1 and doesn't divide
        // by its total of 0.
        if (onProgress)
            onProgress(self ? 1 : 1 - double(numLeft()) / double(total));
    }
};

AssetManager& AssetManager::instance()
{
    // Never taken down: pictures may be held to the very end.
    static auto& store = *new AssetManager;
    return store;
}

AssetManager::AssetManager() = default;

AssetManager::~AssetManager()
{
    stopLoading();
}

std::vector<std::string> AssetManager::filesIn(const std::string& folder)
{
    std::vector<std::string> names;
    // With an error code, a folder that doesn't exist gives an empty listing instead of an
    // exception.
    std::error_code error;
    for (const auto& entry : fs::directory_iterator(Device::gameFile(folder), error))
        names.push_back(entry.path().filename().string());
    std::sort(names.begin(), names.end());
    return names;
}

AssetManager::Atlas AssetManager::readAtlas(const std::string& path)
{
    const std::string whole = Device::gameFile(path);
    if (whole.empty())
        return {};
    Sheet sheet = readSheet(whole);
    sheet.bitmap = Bitmap::readPng(sheet.image);
    return toAtlas(sheet);
}

void AssetManager::enqueue(const std::string& path)
{
    const std::string whole = Device::gameFile(path);
    if (!whole.empty() && fs::is_directory(whole)) {
        // Goes down with the path inside the game, not the whole one, because each call looks it
        // up through gameFile again.
        for (const std::string& name : filesIn(path))
            enqueue(path + "/" + name);
    } else if (!whole.empty()) {
        _queue.push_back(whole);
    }
}

void AssetManager::loadQueue(std::function<void(double)> onProgress)
{
    // The set drops files that were noted twice.
    std::set<std::string> files(_queue.begin(), _queue.end());
    _queue.clear();
    _missing.clear();
    if (_load && _load->files == files) {
        // Threads and progress carry on; only the listener changes.
        _load->onProgress = std::move(onProgress);
        return;
    }
    stopLoading();
    const auto load = std::make_shared<Load>();
    load->store = this;
    load->onProgress = std::move(onProgress);
    load->files = std::move(files);
    // Other kinds of file are passed over. A .png with an .xml of the same name beside it is too,
    // since both would fill the atlas of that name.
    for (const std::string& file : load->files) {
        const fs::path path = file;
        const std::string kind = lowerCase(path.extension().string());
        if (kind == ".ogg")
            load->sounds.push_back(file);
        else if (kind == ".woff")
            load->hasFonts = true;
        else if (kind == ".xml")
            load->sheets.push_back(readSheet(path));
        else if (kind == ".png" && !fs::exists(fs::path(path).replace_extension(".xml")))
            load->sheets.push_back(readSheet(path));
    }
    load->begin();
    _load = load;
    // An empty load is added as well, so that its listener hears of the end on a later frame.
    AnimationClock::instance().add(load);
}

// The threads are joined when the last owner lets go of the Load, which can mean waiting for
// pictures in the middle of decoding. Atlases already taken over stay.
void AssetManager::stopLoading()
{
    if (_load)
        AnimationClock::instance().remove(_load.get());
    _load.reset();
    _queue.clear();
}

Texture AssetManager::getTexture(const std::string& name)
{
    // When several atlases hold the name, the one whose own name sorts first wins.
    for (const auto& [atlasName, atlas] : _atlases) {
        if (const auto found = atlas.find(name); found != atlas.end())
            return found->second;
    }
    if (_missing.contains(name))
        return {};
    if (Atlas alone = readAtlas("textures/" + name + ".xml"); !alone.empty()) {
        addTextureAtlas(name, std::move(alone));
        // The file may exist without holding a picture of its own name; then the name counts as
        // missing.
        if (const auto found = _atlases[name].find(name); found != _atlases[name].end())
            return found->second;
    }
    logWarning("There is no picture " + name);
    _missing.insert(name);
    return {};
}

std::vector<Texture> AssetManager::getTextures(const std::string& prefix) const
{
    // Collecting in a map sorts the pictures across all atlases, and of two with one name keeps
    // the first found.
    Atlas found;
    for (const auto& [atlasName, atlas] : _atlases) {
        for (auto picture = atlas.lower_bound(prefix); picture != atlas.end() && picture->first.starts_with(prefix);
             ++picture)
            found.insert(*picture);
    }
    std::vector<Texture> textures;
    for (const auto& [name, texture] : found)
        textures.push_back(texture);
    return textures;
}

// The pointer leads into the store and is good only until that atlas is disposed of.
const AssetManager::Atlas* AssetManager::getTextureAtlas(const std::string& name) const
{
    const auto found = _atlases.find(name);
    return found == _atlases.end() ? nullptr : &found->second;
}

void AssetManager::addTextureAtlas(const std::string& name, Atlas atlas)
{
    _atlases[name] = std::move(atlas);
}

// Compares whole names, and also drops atlases that getTexture read alone. An empty list drops
// everything.
void AssetManager::disposeUnneededTextures(const std::vector<std::string>& atlasesToKeep)
{
    std::erase_if(_atlases, [&](const auto& atlas) {
        return std::find(atlasesToKeep.begin(), atlasesToKeep.end(), atlas.first) == atlasesToKeep.end();
    });
}

std::shared_ptr<SoundChannel> AssetManager::playSound(const std::string& name, double start, int loops, double volume)
{
    return Mixer::instance().play(name, start, loops, volume);
}

double AssetManager::soundLength(const std::string& name) const
{
    return Mixer::instance().length(name);
}
