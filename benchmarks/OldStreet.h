#pragma once
#include "app/AssetLoader.h"
#include "base/AnimationClock.h"
#include "benchmarks/LongLife.h"
#include "benchmarks/Screen.h"
#include "game/GameGui.h"
#include "stage/AssetManager.h"
#include "stage/Lettering.h"
#include "world/GameView.h"

// The street of somebody who has lived for thirty years, drawn by the processor.
struct OldStreet {
    OldStreet()
    {
        static const bool IS_LIVED = (liveALongLife(), true);
        (void)IS_LIVED;
        AssetManager::instance().disposeUnneededTextures({}); // another screen has drawn them
        Lettering::preload();
        load(AssetLoader::ID_GAME);
        view = Stage::instance().addChild(std::make_shared<GameView>());
        view->init();
        Stage::instance().addChild(std::make_shared<GameGui>())->init();
    }

    static void load(int pictures)
    {
        bool isLoaded = false;
        AssetLoader::updateAssets(pictures, [&] { isLoaded = true; });
        while (!isLoaded)
            AnimationClock::instance().advance(0.1);
    }

    void frame() const
    {
        AnimationClock::instance().advance(1 / 60.0);
        showStage();
    }

    Screen screen{false};
    std::shared_ptr<GameView> view;
};
