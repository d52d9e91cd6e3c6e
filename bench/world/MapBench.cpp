#include "SampleLobby.h"
#include "player/User.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

// The map of the world on a display: how long the player waits for it, and whether it moves smoothly.

namespace {

// With one frame, in which it is seen.
void OpenMap() {
    WorldMap::Save_LastPlayStage(User::GetArea("AreaN0000")->aStage[2]->tbl->wIdx);
    WorldMap::m_strCurAreaCode = "AreaN0000";
    UIMgr::Show(eUI::World);
    Frame::Advance(FrameLength);
}

void OpenMapForTheFirstTime(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (auto _ : state) OpenMap();
}
BENCHMARK(OpenMapForTheFirstTime)->Iterations(1)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

void OpenMapAgain(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    OpenMap();
    for (auto _ : state) {
        state.PauseTiming();
        UIMgr::Show(eUI::Lobby);
        Frame::Advance(FrameLength);
        std::this_thread::sleep_for(std::chrono::milliseconds(100)); // until that is drawn
        state.ResumeTiming();
        OpenMap();
    }
}
BENCHMARK(OpenMapAgain)->Iterations(50)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

// From area to area without a rest. The processor's time counts all threads that draw.
void MoveMap(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    OpenMap();
    int nFrame = 0;
    for (auto _ : state) {
        if (++nFrame % 24 == 0) WorldMap::NextArea();
        Frame::Advance(FrameLength);
    }
    state.counters["draw calls"] = Screen::DrawCalls();
}
BENCHMARK(MoveMap)->Iterations(600)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

}
