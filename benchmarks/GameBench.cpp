#include "app/LoadScreen2.h"
#include "benchmarks/OldStreet.h"
#include "events/pages/SpeechBubble.h"
#include "game/GameScene.h"
#include "life/GameManager.h"
#include "life/clock/GameTimeline.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "tests/player/TouchPlayer.h"
#include "world/Avatar.h"

namespace {

constexpr double FRAME = 1 / 60.0;

// Somebody walks on, and nothing else happens.
void QuietStreet(benchmark::State& state)
{
    OldStreet street;
    street.view->playerAvatar().walk();
    Cost besides;
    for (auto _ : state) {
        besides.add(street.screen, [&] {
            street.view->update(FRAME);
            AnimationClock::instance().advance(FRAME);
            Stage::instance().enterFrame(FRAME);
            benchmark::DoNotOptimize(Stage::instance().look());
        });
        Stage::instance().render();
        street.screen.finish();
    }
    state.counters["ms_besides_drawing"] = besides.told / double(state.iterations());
}
BENCHMARK(QuietStreet)->Unit(benchmark::kMillisecond);

// More than ever comes together: a visitor walks and talks, money comes and goes,
// and one place fades into the next.
void BusiestStreet(benchmark::State& state)
{
    constexpr int FRAMES_A_PLACE = 30, PLACES = 10;
    OldStreet street;
    street.view->playerAvatar().walk();
    Stage::instance()
        .addChild(std::make_shared<SpeechBubble>())
        ->init("So, graduate. Have you eaten?", Constants::RIGHT);
    int frame = 0;
    for (auto _ : state) {
        if (frame++ % FRAMES_A_PLACE == 0) {
            const int place = frame / FRAMES_A_PLACE % PLACES;
            street.view->changeBackground(place);
            street.view->addNpc(place, 0);
            life().account().addIncome({today(), "A red packet", 50, Income::TYPE_OTHERS});
        }
        street.view->update(FRAME);
        street.frame();
        street.screen.finish();
    }
}
BENCHMARK(BusiestStreet)->Unit(benchmark::kMillisecond);

// From the OK below the new player's name to the chapter's card, as a player waits who
// has taken three seconds for the name: no frame is shorter than the screen's.
void BeginALife(benchmark::State& state)
{
    readTables();
    Robot robot;
    double waited = 0;
    robot.whenFrameTook = [&](double seconds) { waited += std::max(seconds, FRAME); };
    Lettering::preload();
    for (auto _ : state) {
        std::shared_ptr<GameScene> game;
        life().reset();
        OldStreet::load(AssetLoader::ID_MENU);
        AssetLoader::prepare(AssetLoader::ID_GAME);
        for (waited = 0; waited < 3;)
            robot.frame(FRAME);
        waited = 0;
        AssetLoader::updateAssets(AssetLoader::ID_GAME, [&] {
            game = Stage::instance().addChild(std::make_shared<GameScene>());
            game->init();
        });
        while (!game)
            robot.frame(FRAME);
        robot.frame(FRAME);
        state.SetIterationTime(waited);
        game->deinit();
        game->removeFromParent();
    }
}
BENCHMARK(BeginALife)->Unit(benchmark::kMillisecond)->UseManualTime();

// Of all frames of four years that are played by touch, but for those behind the loading
// screen: the one that took longest.
void LongestFrameOfFourYears(benchmark::State& state)
{
    readTables();
    for (auto _ : state) {
        Robot robot;
        double longest = 0;
        TouchPlayer player{robot, "saver", 7};
        player.beginLife(0, 0);
        robot.whenFrameTook = [&](double seconds) {
            if (!LoadScreen2::instance().isUp())
                longest = std::max(longest, seconds);
        };
        player.live(4);
        state.SetIterationTime(longest);
    }
}
BENCHMARK(LongestFrameOfFourYears)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}
