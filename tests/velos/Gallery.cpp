#include "tests/velos/Gallery.h"

#include "stage/AssetManager.h"
#include "stage/Fonts.h"
#include "stage/Image.h"
#include "stage/Sight.h"
#include "stage/Stage.h"
#include "stage/TextField.h"

Gallery::Gallery()
{
    AssetManager& assets = AssetManager::instance();
    if (!assets.getTextureAtlas("buttons")) {
        for (const char* folder : {"fonts", "atlas/shared", "atlas/game", "atlas/mainmenu"})
            assets.enqueue(folder);
        bool isLoaded = false;
        assets.loadQueue([&](double ratio) { isLoaded = ratio == 1; });
        while (!isLoaded)
            robot.wait(0.1);
    }
    newPage();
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
    lookAround([&](DisplayObject& object) {
        if (const auto* text = dynamic_cast<const TextField*>(&object)) {
            constexpr double LEAST = 10; // points of a line that can be read
            const Rectangle words = text->textBounds(), box = text->localBounds();
            EXPECT_TRUE(words.width <= box.width + 1 && words.height <= box.height + 1)
                << name << ": too long for its box: " << text->text();
            EXPECT_TRUE(words.isEmpty() || words.height >= LEAST) << name << ": too small to read: " << text->text();
        }
        if (const auto* image = dynamic_cast<const Image*>(&object)) {
            EXPECT_TRUE(image->texture()) << name << ": a picture is missing";
        }
    });
}
