#include "benchmarks/OldStreet.h"
#include "wallet/Wallet.h"

namespace {

// Somebody who has lived for thirty years opens the wallet, which the processor
// draws with the game beneath.
struct OldWallet {
    OldWallet()
    {
        wallet->show();
        frame();
    }

    void frame()
    {
        street.frame();
        street.screen.finish();
    }

    OldStreet street;
    std::shared_ptr<Wallet> wallet = std::make_shared<Wallet>();
};

// Until the page stands there: charts are drawn one frame later.
void OpenWalletTab(benchmark::State& state)
{
    OldWallet old;
    const int tab = int(state.range());
    for (auto _ : state) {
        state.PauseTiming();
        old.wallet->gotoTab((tab + 1) % 4);
        old.frame();
        state.ResumeTiming();
        old.wallet->gotoTab(tab);
        old.frame();
        old.frame();
    }
}
BENCHMARK(OpenWalletTab)->DenseRange(Wallet::TAB_ACCOUNTS, Wallet::TAB_NET_WORTH)->Unit(benchmark::kMillisecond);

// One frame of a list that follows the thumb.
void RollWalletTab(benchmark::State& state)
{
    OldWallet old;
    old.wallet->gotoTab(int(state.range()));
    Stage& stage = Stage::instance();
    int frames = 0;
    for (auto _ : state) {
        const int step = frames++ % 60;
        const Touch::Phase phase = step == 0 ? Touch::BEGAN : step == 59 ? Touch::ENDED : Touch::MOVED;
        stage.touch(phase, stage.pixelAt({200, 280 - 3.0 * step}));
        old.frame();
    }
}
BENCHMARK(RollWalletTab)->DenseRange(Wallet::TAB_HISTORY, Wallet::TAB_LIFESTYLE)->Unit(benchmark::kMillisecond);

}
