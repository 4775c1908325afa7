#include "app/AssetLoader.h"

#include "app/LoadScreen2.h"
#include "base/Text.h"
#include "base/Timer.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/person/Player.h"
#include "life/story/Textures.h"
#include "stage/AssetManager.h"

#include <deque>
#include <filesystem>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace {

constexpr const char* PATH_AUDIO = "audio";
constexpr const char* PATH_FONTS = "fonts";
constexpr const char* PATH_ATLAS_SHARED = "atlas/shared";
constexpr const char* PATH_ATLAS_MAINMENU = "atlas/mainmenu";
constexpr const char* PATH_ATLAS_GAME = "atlas/game";
constexpr const char* PATH_ATLAS_BG = "atlas/bg";
constexpr const char* PATH_ATLAS_NPC_AGE_20 = "atlas/npc-age-20";
constexpr const char* PATH_ATLAS_NPC_AGE_40 = "atlas/npc-age-40";
constexpr const char* PATH_ATLAS_THUMBNAIL_CHINESE = "atlas/npc-chinese";
constexpr const char* PATH_ATLAS_THUMBNAIL_EURASIAN = "atlas/npc-eurasian";
constexpr const char* PATH_ATLAS_THUMBNAIL_INDIAN = "atlas/npc-indian";
constexpr const char* PATH_ATLAS_THUMBNAIL_MALAY = "atlas/npc-malay";
constexpr const char* PATH_AVATAR_WALK = "atlas/avatar-walk";

struct Change {
    int id;
    std::function<void()> onComplete;
};

struct UnderWay {
    std::deque<Change> changes; // the first one is being made
    Timer lastLook; // at the full bar
};

UnderWay& underWay()
{
    static auto& underWay = *new UnderWay;
    return underWay;
}

std::string visitors()
{
    const int chapter = GameManager::instance().gameTimeline().chapterId();
    return chapter >= 2 && chapter <= 4 ? PATH_ATLAS_NPC_AGE_40 : PATH_ATLAS_NPC_AGE_20;
}

std::string family()
{
    switch (GameManager::instance().player().race()) {
    case Player::RACE_EURASIAN: return PATH_ATLAS_THUMBNAIL_EURASIAN;
    case Player::RACE_INDIAN: return PATH_ATLAS_THUMBNAIL_INDIAN;
    case Player::RACE_MALAY: return PATH_ATLAS_THUMBNAIL_MALAY;
    default: return PATH_ATLAS_THUMBNAIL_CHINESE;
    }
}

std::string walk()
{
    return std::string{PATH_AVATAR_WALK} + "/" + Textures::getWalkTexturesFolder();
}

std::vector<std::string> foldersOf(int id)
{
    switch (id) {
    case AssetLoader::ID_CREDITS: return {PATH_ATLAS_SHARED, PATH_ATLAS_MAINMENU, PATH_ATLAS_BG};
    case AssetLoader::ID_MONEY_TOOLS: return {PATH_ATLAS_SHARED, PATH_ATLAS_MAINMENU, PATH_ATLAS_GAME};
    case AssetLoader::ID_GAME:
    case AssetLoader::ID_EPISODE_END:
        return {PATH_ATLAS_SHARED, PATH_ATLAS_BG, PATH_ATLAS_GAME, visitors(), family(), walk()};
    default: return {PATH_ATLAS_SHARED, PATH_ATLAS_MAINMENU};
    }
}

struct Set {
    std::vector<std::string> files, atlases; // each file holds the atlas of the same place

    void enqueueMissing() const
    {
        for (std::size_t i = 0; i < files.size(); ++i) {
            if (!AssetManager::instance().getTextureAtlas(atlases[i]))
                AssetManager::instance().enqueue(files[i]);
        }
    }
};

Set setOf(int id)
{
    Set set;
    for (const std::string& folder : foldersOf(id)) {
        for (const std::string& name : AssetManager::filesIn(folder)) {
            const std::filesystem::path path = folder + "/" + name;
            if (lowerCase(path.extension().string()) != ".xml")
                continue;
            set.files.push_back(path.string());
            set.atlases.push_back(path.stem().string());
        }
    }
    return set;
}

void begin();

void finish()
{
    LoadScreen2::instance().hide();
    if (underWay().changes.empty())
        return;
    if (const auto call = underWay().changes.front().onComplete)
        call();
#ifdef __GLIBC__
    malloc_trim(0); // a phone needs the room at once
#endif
    if (underWay().changes.empty())
        return;
    underWay().changes.pop_front();
    if (!underWay().changes.empty())
        begin();
}

void begin()
{
    AssetManager& assets = AssetManager::instance();
    const int id = underWay().changes.front().id;
    if (id == AssetLoader::ID_INIT) {
        assets.enqueue(PATH_FONTS);
        assets.enqueue(PATH_AUDIO);
    }
    // First give back, then load: a phone hasn't room for two sets.
    const Set set = setOf(id);
    assets.disposeUnneededTextures(set.atlases);
    set.enqueueMissing();
    assets.loadQueue([](double ratio) {
        LoadScreen2::instance().setProgressRatio(ratio);
        if (ratio < 1)
            return;
        underWay().lastLook.reset(0.15);
        underWay().lastLook.setOnComplete(finish);
        underWay().lastLook.start();
    });
    LoadScreen2::instance().show();
}

}

void AssetLoader::updateAssets(int id, std::function<void()> onComplete)
{
    underWay().changes.push_back({id, std::move(onComplete)});
    if (underWay().changes.size() == 1)
        begin();
}

void AssetLoader::prepare(int id)
{
    if (!underWay().changes.empty())
        return;
    setOf(id).enqueueMissing();
    AssetManager::instance().loadQueue([](double) {});
}

void AssetLoader::forget()
{
    underWay().changes.clear();
    underWay().lastLook.stop();
    AssetManager::instance().stopLoading();
    LoadScreen2::instance().hide();
}
