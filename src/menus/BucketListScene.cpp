/*
 * Shows a line to write on for each dream, with a button that opens a popup about it. The dreams
 * lie outside the scene, so the next scene finds them again. While the scene is open the fields
 * hold the latest words, and open() and deinit() copy them back into the dreams.
 */
#include "menus/BucketListScene.h"

#include "life/story/Textures.h"
#include "menus/LifeDreamPopup.h"
#include "stage/AssetManager.h"
#include "stage/Image.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/BackgroundUI.h"
#include "velos/Parts.h"
#include "velos/StageNativeText.h"

namespace {

constexpr double LEFT = 25, FIRST = 92, STEP = 46, GAP = 8;

// Its size decides how many lines the scene has and how far down the buttons stand.
std::array<LifeDream, 3> dreams;

}

BucketListScene::BucketListScene()
    : Scene("BucketListScene")
{
    constexpr double CAPTION_TOP = 58, CLOUD_TOP = 68;
    addChild(std::make_shared<BackgroundUI>("BUCKET LIST"))->setTouchable(false);
    const auto cloud = addChild(makePicture(Textures::TAGCLOUD));
    cloud->setPosition(Stage::WIDTH - cloud->width() - GAP, CLOUD_TOP);
    addChild(makeLabel("Your Life Dreams", 300, 22))->setPosition(LEFT, CAPTION_TOP);
    for (std::size_t dream = 0; dream < dreams.size(); ++dream)
        addField(dream);
    // Needs the loop above to have filled the fields; OK then ends flush with the right edge of
    // the last button.
    const VeloButton& last = *_fields.back().button;
    const auto ok = addChild(makeButton(Textures::BTN_OK, this, [this] { okSignal.dispatch(); }));
    // With three dreams this is 92 + 3 * 46 + 8 = 238.
    ok->setPosition(last.x() + last.width() - ok->width(), FIRST + double(dreams.size()) * STEP + GAP);
    const auto back = addChild(makeButton(Textures::BTN_BACK, this, [this] { backSignal.dispatch(); }));
    back->setPosition(ok->x() - GAP - back->width(), ok->y());
}

void BucketListScene::deinit()
{
    // Fields were added in the order of the dreams, so one index serves both.
    for (std::size_t dream = 0; dream < dreams.size(); ++dream)
        dreams[dream].title = _fields[dream].title->typed();
}

void BucketListScene::addField(std::size_t dream)
{
    const double y = FIRST + double(dream) * STEP;
    const auto paper = addChild(makePicture(Textures::BUCKETFIELD));
    paper->setPosition(LEFT, y);
    const auto title = std::make_shared<StageNativeText>();
    title->setFontSize(18);
    title->invite();
    // An empty title is not set, so the field stays as invite() left it.
    if (!dreams[dream].title.empty())
        title->setText(dreams[dream].title);
    title->layOn(paper);
    const auto button = addChild(makeButton(Textures::BTN_BUCKETFIELD_ADD, this, [this, dream] { open(dream); }));
    button->setPosition(LEFT + paper->width() + GAP, y + 1);
    _fields.push_back({title, button});
    // Comes after push_back(), because it looks the line up in the list of fields.
    showButton(dream);
}

void BucketListScene::showButton(std::size_t dream)
{
    const bool isWritten = !_fields[dream].title->typed().empty();
    _fields[dream].button->setUpState(AssetManager::instance().getTexture(
        isWritten ? Textures::BTN_BUCKETFIELD_EDIT : Textures::BTN_BUCKETFIELD_ADD));
}

void BucketListScene::open(std::size_t dream)
{
    // Copied before the popup is made, so that it starts from what stands in the field now.
    dreams[dream].title = _fields[dream].title->typed();
    const auto popup = std::make_shared<LifeDreamPopup>(dreams[dream]);
    // Each opening makes a new popup, so one call is enough; it looks again at whether the line is
    // written.
    popup->closedSignal().addOnce(this, [this, dream] { showButton(dream); });
    popup->show();
}
