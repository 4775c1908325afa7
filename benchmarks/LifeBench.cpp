#include "benchmarks/LongLife.h"
#include "life/save/SaveManager.h"

#include <benchmark/benchmark.h>

#include <chrono>
#include <utility>

namespace {

double now()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// From the first of June 2014 to the doctor's visit. Saving is left out: every
// autosave is written once more, and twice that time taken off.
void WholeLife(benchmark::State& state)
{
    readTables();
    bool isSaved = false;
    const auto toastBefore
        = std::exchange(Outside::instance().showSaveToast, [&](Outside::Toast, const std::string&) { isSaved = true; });
    std::uint64_t seed = 0;
    for (auto _ : state) {
        const double start = now();
        double saving = 0;
        AutomaticPlayer player{"saver", ++seed};
        player.whenEpisodeEnded = [&] {
            if (!std::exchange(isSaved, false))
                return;
            const double before = now();
            SaveManager::save(SaveManager::AUTOSAVE_SLOT);
            saving += 2 * (now() - before);
            isSaved = false;
        };
        player.beginLife(int(seed % 2), int(seed / 2 % 4));
        player.live();
        state.SetIterationTime(now() - start - saving);
    }
    Outside::instance().showSaveToast = toastBefore;
    state.counters["lives"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
}
BENCHMARK(WholeLife)->Unit(benchmark::kMillisecond)->UseManualTime();

void AutosaveOfALongLife(benchmark::State& state)
{
    liveALongLife();
    for (auto _ : state)
        benchmark::DoNotOptimize(SaveManager::save(SaveManager::AUTOSAVE_SLOT));
}
BENCHMARK(AutosaveOfALongLife)->Unit(benchmark::kMillisecond);

}
