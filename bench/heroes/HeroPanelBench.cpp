#include "SampleLobby.h"
#include "heroes/Growth.h"
#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"

// How long the player waits for a hero's panel, with the frame in which he sees it: the first time, later,
// and for the next hero in the list.

namespace {

void Open(int nHero) {
    TooltipUnit::Show(true, User::m_aUnit[nHero], TooltipUnit::eState::Inventory);
    Frame::Advance(FrameLength);
}

void OpenHeroPanelForTheFirstTime(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (auto _ : state) Open(0);
}
BENCHMARK(OpenHeroPanelForTheFirstTime)->Iterations(1)->Unit(benchmark::kMillisecond);

void OpenHeroPanelAgain(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Open(0);
    for (auto _ : state) {
        state.PauseTiming();
        TooltipUnit::Show(false, {}, TooltipUnit::eState::Default);
        Frame::Advance(FrameLength);
        state.ResumeTiming();
        Open(0);
    }
}
BENCHMARK(OpenHeroPanelAgain)->Iterations(20)->Unit(benchmark::kMillisecond);

// What a frame costs while it is there.
void LookAtAHero(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Open(0);
    for (auto _ : state) Frame::Advance(FrameLength);
}
BENCHMARK(LookAtAHero)->Iterations(60)->Unit(benchmark::kMillisecond);

// Each for the first time.
void ShowTheNextHero(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Open(0);
    for (int nHero = 1; auto _ : state) Open(nHero++);
}
BENCHMARK(ShowTheNextHero)->Iterations(20)->Unit(benchmark::kMillisecond);

void OpenEnchanting(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Growth::Choose(User::m_aUnit[5]->data.Serial);
    for (auto _ : state) {
        UIMgr::Show(eUI::UnitEnchant);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenEnchanting)->Iterations(1)->Repetitions(2)->Unit(benchmark::kMillisecond);

}
