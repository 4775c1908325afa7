#include "tests/robot/Gallery.h"

#include "base/AnimationClock.h"
#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"

#include <gtest/gtest.h>
#include <set>

Gallery::Gallery()
{
    load({"fonts", "atlas/shared", "atlas/game", "atlas/mainmenu"});
    newPage();
}

void Gallery::load(const std::vector<std::string>& folders)
{
    static std::set<std::string> loaded;
    AssetManager& assets = AssetManager::instance();
    bool isComplete = true;
    for (const std::string& folder : folders) {
        if (!loaded.insert(folder).second)
            continue;
        assets.enqueue(folder);
        isComplete = false;
    }
    if (isComplete)
        return;
    assets.loadQueue([&](double ratio) { isComplete = ratio == 1; });
    while (!isComplete)
        AnimationClock::instance().advance(0.1);
}

void Gallery::newPlace(const std::string& background)
{
    load({"atlas/bg", "atlas/npc-age-20"});
    newPage();
    put(std::make_shared<Image>(picture(background)), -104, 0);
    put(std::make_shared<Image>(picture("avatar_female_malay")), -8, 70);
}

void Gallery::newBank()
{
    newPlace("background_bank");
}

void Gallery::newStreet(bool hasVisitor)
{
    newPlace("background_hdb");
    if (hasVisitor)
        put(std::make_shared<Image>(picture("uncle")), 373, 70);
}

Gallery::~Gallery()
{
    Stage::instance().removeChildren();
}

Texture Gallery::picture(const std::string& name)
{
    return AssetManager::instance().getTexture(name);
}

Container& Gallery::newPage(const std::string& header)
{
    Stage& stage = Stage::instance();
    stage.removeChildren();
    _page = stage.addChild(std::make_shared<Container>());
    put(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0x9FC7B4), 0, 0);
    if (!header.empty())
        put(std::make_shared<TextField>(Stage::WIDTH, 20, header, Fonts::POETSEN, 14, 0x24443A), 0, 0);
    return *_page;
}

void Gallery::show(const std::string& name)
{
    robot.wait(0.1).shot(name);
    for (const std::string& fault : robot.faults())
        ADD_FAILURE() << name << ": " << fault;
}
