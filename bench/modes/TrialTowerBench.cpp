#include "SampleLobby.h"
#include "ui/commands/Commands.h"

// The trial tower on a display: whether it moves smoothly while the player climbs. The processor's time
// counts all threads that draw.

namespace {

// From the ground to the top and down again, a page every half second.
void ClimbTower(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    UIMgr::Show(eUI::TrialTower);
    Frame::Advance(FrameLength);
    int nFrame = 0;
    double slowest = 0;
    for (auto _ : state) {
        auto begin = std::chrono::steady_clock::now();
        constexpr int Turn = 30, Pages = 9;
        if (nFrame % Turn == 0)
            nFrame / Turn % (2 * Pages) < Pages ? Cmd_TrialTowerUp() : Cmd_TrialTowerDown();
        ++nFrame;
        Frame::Advance(FrameLength);
        std::chrono::duration<double, std::milli> took = std::chrono::steady_clock::now() - begin;
        slowest = std::max(slowest, took.count());
    }
    state.counters["slowest ms"] = slowest;
    state.counters["draw calls"] = Screen::DrawCalls();
}
BENCHMARK(ClimbTower)->Iterations(600)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

}
