#include "app/LoadScreen2.h"

#include "stage/AssetManager.h"
#include "stage/MovieClip.h"
#include "stage/Quad.h"
#include "stage/Stage.h"
#include "velos/ProgressBar.h"

LoadScreen2& LoadScreen2::instance()
{
    // Never taken down: that would happen after the device has closed.
    static const auto& screen = *new std::shared_ptr<LoadScreen2>(new LoadScreen2);
    return *screen;
}

LoadScreen2::LoadScreen2()
{
    constexpr int BAR_WIDTH = 175, BAR_HEIGHT = 20;
    constexpr double FRAMES_A_SECOND = 10, GAP = 5;
    addChild(std::make_shared<Quad>(Stage::WIDTH, Stage::HEIGHT, 0))->setAlpha(0.6);
    _bar = addChild(std::make_shared<ProgressBar>(BAR_WIDTH, BAR_HEIGHT));
    _bar->setPosition((Stage::WIDTH - BAR_WIDTH) / 2, Stage::HEIGHT * 0.85);
    std::vector<Texture> frames;
    for (const auto& [name, frame] : AssetManager::readAtlas("textures/loading.xml"))
        frames.push_back(frame);
    if (frames.empty())
        frames.emplace_back();
    _animation = addChild(std::make_shared<MovieClip>(frames, FRAMES_A_SECOND));
    _animation->setPosition((Stage::WIDTH - _animation->width()) / 2, _bar->y() - GAP - _animation->height());
}

void LoadScreen2::show()
{
    if (isUp())
        return;
    Stage::instance().addChild(shared_from_this());
    AnimationClock::instance().add(_animation);
}

void LoadScreen2::hide()
{
    if (!isUp())
        return;
    removeFromParent();
    AnimationClock::instance().remove(_animation.get());
}

void LoadScreen2::setProgressRatio(double ratio)
{
    _bar->setRatio(ratio);
}

void LoadScreen2::showSpinner()
{
    _bar->setVisible(false);
    show();
}

void LoadScreen2::hideSpinner()
{
    hide();
    _bar->setVisible(true);
}
