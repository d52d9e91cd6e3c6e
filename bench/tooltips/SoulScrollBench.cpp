#include "SampleLobby.h"
#include "crafting/CpResetItemOption.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"

// How long the player waits for the soul scrolls and for the runes that an item can have, with the frame in
// which he sees them.

namespace {

void CloseAndWait(benchmark::State& state, void (*close)()) {
    state.PauseTiming();
    close();
    for (int i = 0; i < 40; ++i) Frame::AdvanceUnseen(FrameLength);
    state.ResumeTiming();
}

void OpenSoulScrolls(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    using namespace TooltipSoulScroll;
    for (auto _ : state) {
        CloseAndWait(state, [] { Show(false); });
        Show(true);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenSoulScrolls)->Iterations(30)->Unit(benchmark::kMillisecond);

void OpenRunesOfAnItem(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    using namespace CpResetItemOption;
    for (auto _ : state) {
        CloseAndWait(state, [] { Show(false, eUIType::ResetOption, {}); });
        Show(true, eUIType::ResetOption, User::m_aUnit[0]->equip[0]);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenRunesOfAnItem)->Iterations(30)->Unit(benchmark::kMillisecond);

}
