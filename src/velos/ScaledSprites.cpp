#include "velos/ScaledSprites.h"

#include "stage/AssetManager.h"
#include "stage/Stage.h"
#include "stage/ThreeSlice.h"
#include "stage/TiledImage.h"

namespace {

// Pixels of the picture: its left end, which keeps its shape, and how wide the
// whole frame usually is.
struct Frame {
    double leftEnd, width;
};

const std::map<std::string, Frame> FRAMES{
    {ScaledSprites::LIFECARD_BG, {49, 293}},
    {ScaledSprites::WALLET_FRAME, {52, 961}},
    {ScaledSprites::BACKGROUND_UI, {62, 961}},
    {ScaledSprites::POPUP, {42, 589}},
    {ScaledSprites::POPUP_BIG, {40, 588}},
    {ScaledSprites::DIALOG_BUBBLE, {36, 536}},
    {ScaledSprites::SPEECH_BUBBLE, {101, 534}},
    {ScaledSprites::ADVICE_BAR, {236, 768}},
    {ScaledSprites::BTN_DROPDOWN, {11, 469}},
    {ScaledSprites::HEADERBAR_LIFESTYLE, {11, 635}},
    {ScaledSprites::INCOME_BAR, {39, 284}},
    {ScaledSprites::TIMELINE, {88, 387}},
    {ScaledSprites::TIMELINE_EMPTY, {1, 247}},
};

}

std::shared_ptr<DisplayObject> ScaledSprites::getSprite(const std::string& name)
{
    AssetManager& assets = AssetManager::instance();
    if (name == LIFECARDS_DECK) {
        const auto deck = std::make_shared<TiledImage>(assets.getTexture(name));
        deck->setWidth(Stage::WIDTH);
        return deck;
    }
    const auto frame = FRAMES.find(name);
    if (frame == FRAMES.end())
        return nullptr;
    const double scale = assets.scaleFactor();
    const auto sprite = std::make_shared<ThreeSlice>(assets.getTexture(name), frame->second.leftEnd / scale, 1 / scale);
    sprite->setWidth(frame->second.width / scale);
    return sprite;
}
