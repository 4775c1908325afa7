#include "benchmarks/Screen.h"
#include "stage/Image.h"
#include "stage/TexturePixels.h"
#include "velos/List.h"
#include "velos/Row.h"

#include <cmath>
#include <malloc.h>

namespace {

constexpr int CROWD = 5000;

Texture atlas()
{
    Bitmap bitmap(512, 512);
    for (std::size_t i = 0; i < bitmap.pixels.size(); ++i)
        bitmap.pixels[i] = uint32_t(i * 2654435761u) | 0xFE000000; // not solid, as people aren't
    return Texture(std::move(bitmap), 2);
}

Point placeOf(int i, int frame)
{
    return {220 + 200 * std::sin(i * 0.37 + frame * 0.01), 150 + 140 * std::cos(i * 0.73 + frame * 0.01)};
}

// One frame of the crowd each way, in turns, so that both meet the same mood of
// the computer.
void crowd(benchmark::State& state, bool hasGraphicsChip)
{
    Screen screen(hasGraphicsChip);
    if (!screen.renderer) {
        state.SkipWithError("no OpenGL here");
        return;
    }
    const Texture whole = atlas();
    std::vector<std::shared_ptr<Image>> people;
    for (int i = 0; i < CROWD; ++i) {
        people.push_back(Stage::instance().addChild(
            std::make_shared<Image>(whole.region({double(i % 15 * 16), double(i / 15 % 15 * 16), 16, 16}))));
        people.back()->setAlpha(0.5);
    }
    Cost tree, bare;
    int frame = 0;
    for (auto _ : state) {
        tree.add(screen, [&] {
            for (int i = 0; i < CROWD; ++i) {
                const Point place = placeOf(i, frame);
                people[std::size_t(i)]->setPosition(place.x, place.y);
            }
            showStage();
        });
        bare.add(screen, [&] {
            SDL_Texture* texture = whole.pixels()->uploaded();
            SDL_SetRenderDrawColor(screen.renderer, 0, 0, 0, 255);
            SDL_RenderClear(screen.renderer);
            SDL_SetTextureAlphaMod(texture, 128);
            for (int i = 0; i < CROWD; ++i) {
                const Point place = placeOf(i, frame);
                const SDL_Rect from{i % 15 * 32, i / 15 % 15 * 32, 32, 32};
                const SDL_FRect to{float(place.x * 2), float(place.y * 2), 32, 32};
                SDL_RenderCopyF(screen.renderer, texture, &from, &to);
            }
        });
        ++frame;
    }
    state.counters["times_bare_SDL"] = tree.drawn / bare.drawn;
    state.counters["ms_before_drawing"] = tree.told / frame;
    state.counters["ms_of_bare_SDL"] = bare.told / frame;
}

void CrowdOnTheProcessor(benchmark::State& state)
{
    crowd(state, false);
}
BENCHMARK(CrowdOnTheProcessor)->Unit(benchmark::kMillisecond);

void CrowdOnOpenGL(benchmark::State& state)
{
    crowd(state, true);
}
BENCHMARK(CrowdOnOpenGL)->Unit(benchmark::kMillisecond);

// A list under the thumb: nearly all of it lies above or below its window.
void RollingListOf200(benchmark::State& state)
{
    Screen screen(false);
    const auto window = Stage::instance().addChild(std::make_shared<Container>());
    window->setClipRect(Rectangle{0, 0, Stage::WIDTH, Stage::HEIGHT});
    const auto list = window->addChild(std::make_shared<List>());
    for (int i = 0; i < 200; ++i) {
        const auto row = std::make_shared<ListRow>();
        row->addChild(std::make_shared<Row>(430, 30))
            ->init({RowStringData{"Expense " + std::to_string(i)}, RowTextureData{atlas().region({0, 0, 20, 20}), 30},
                RowStringData{"-$1,250"}});
        list->addRow(row);
    }
    Cost cost;
    int frame = 0;
    for (auto _ : state) {
        cost.add(screen, [&] {
            list->setY(-5.0 * (++frame % 1000));
            showStage();
        });
    }
    state.counters["ms_before_drawing"] = cost.told / frame;
}
BENCHMARK(RollingListOf200)->Unit(benchmark::kMillisecond);

// The pictures are too small to take any time, and an empty stage is taken off.
void StillScreenOf300(benchmark::State& state)
{
    Screen screen(false);
    const Texture whole = atlas();
    const auto all = Stage::instance().addChild(std::make_shared<Container>());
    for (int i = 0; i < 30; ++i) {
        const auto row = all->addChild(std::make_shared<Container>());
        row->setY(i * 10);
        for (int j = 0; j < 9; ++j)
            row->addChild(std::make_shared<Image>(whole.region({double(j), 0, 0.5, 0.5})))->setX(j * 50);
    }
    for (auto _ : state) {
        Cost full, empty;
        all->setVisible(true);
        full.add(screen, showStage);
        all->setVisible(false);
        empty.add(screen, showStage);
        state.SetIterationTime(std::max(0.0, full.drawn - empty.drawn) / 1000);
    }
}
BENCHMARK(StillScreenOf300)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(500);

void BuildAndDrop10000(benchmark::State& state)
{
    const Texture whole = atlas();
    const auto once = [&] {
        const auto group = Stage::instance().addChild(std::make_shared<Container>());
        for (int i = 0; i < 10000; ++i)
            group->addChild(std::make_shared<Image>(whole));
        group->removeFromParent();
        Stage::releaseRemoved();
    };
    once();
    const auto before = mallinfo2().uordblks;
    for (auto _ : state)
        once();
    state.counters["bytes_left"] = double(mallinfo2().uordblks) - double(before);
}
BENCHMARK(BuildAndDrop10000)->Unit(benchmark::kMillisecond);

}
