#include "SampleLobby.h"
#include "heroes/Growth.h"
#include "player/Possessions.h"

// How long the player waits for each window in which his heroes grow, with the frame in which he sees it: the
// first time, and after he has been to another one.

namespace {

void OpenGrowth(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Growth::Choose(User::m_aUnit[10]->data.Serial);
    for (auto _ : state) {
        UIMgr::Show(static_cast<eUI>(state.range()));
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenGrowth)
    ->DenseRange(int(eUI::UnitUpgrade), int(eUI::UnitTranscendence))
    ->Iterations(1)
    ->Repetitions(2)
    ->Unit(benchmark::kMillisecond);

}
