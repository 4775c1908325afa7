#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/save/SaveManager.h"
#include "life/story/SystemData.h"
#include "tests/player/AutomaticPlayer.h"

#include <benchmark/benchmark.h>

#include <fstream>
#include <sstream>

namespace {

void readTables()
{
    static const bool ARE_READ = [] {
        Outside::instance().readTable = [](const std::string& table) {
            std::ifstream file{FERNWICK_SOURCE "/data/sysdata/" + table + ".tsv", std::ios::binary};
            return (std::ostringstream{} << file.rdbuf()).str();
        };
        SystemData::init();
        return true;
    }();
    (void)ARE_READ;
}

// From the first of June 2014 to the doctor's visit, autosaves and all.
void WholeLife(benchmark::State& state)
{
    readTables();
    std::uint64_t seed = 0;
    for (auto _ : state) {
        AutomaticPlayer player{"saver", ++seed};
        player.beginLife(int(seed % 2), int(seed / 2 % 4));
        player.live();
    }
    state.counters["lives"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
}
BENCHMARK(WholeLife)->Unit(benchmark::kMillisecond);

void AutosaveOfALongLife(benchmark::State& state)
{
    readTables();
    AutomaticPlayer player{"saver", 5};
    player.beginLife(0, 0);
    player.live();
    for (auto _ : state)
        benchmark::DoNotOptimize(SaveManager::save(SaveManager::AUTOSAVE_SLOT));
}
BENCHMARK(AutosaveOfALongLife)->Unit(benchmark::kMillisecond);

}
