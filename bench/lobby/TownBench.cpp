#include "Display.h"
#include "content/OpenContent.h"
#include "lobby/CpUI_Lobby.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/scene/Level.h"
#include "practice/Enter.h"

// The town on a display: how long the player waits for it, and whether it moves smoothly.

namespace {

constexpr float FrameLength = 1.0f / 60;

bool Enter(benchmark::State& state) {
    static bool bEntered = false;
    if (std::exchange(bEntered, true)) return true;
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    EnterAsSamplePlayer();
    if (!OpenDisplay(state)) return false;
    for (LevelLoading loading = Level::Load("Lobby"); !loading.Done();) {
        Frame::Advance(FrameLength);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

// With the frame in which it is seen.
void OpenTownForTheFirstTime(benchmark::State& state) {
    if (!Enter(state)) return;
    for (auto _ : state) {
        UIMgr::Show(eUI::Lobby);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenTownForTheFirstTime)->Iterations(1)->Unit(benchmark::kMillisecond);

// At rest, and from one end of the street to the other. The processor's time counts all threads that draw.
void ShowTown(benchmark::State& state) {
    if (!Enter(state)) return;
    UIMgr::Show(eUI::Lobby);
    for (float t = 0; auto _ : state) {
        if (state.range(0))
            CpUI_Lobby::m_This->m_upClipping->MoveContent({std::sin(t += FrameLength) * 570, 0, 0});
        Frame::Advance(FrameLength);
    }
    state.counters["draw calls"] = Screen::DrawCalls();
}
BENCHMARK(ShowTown)->ArgName("dragged")->Arg(0)->Arg(1)->Iterations(600)->MeasureProcessCPUTime()->Unit(
    benchmark::kMillisecond);

}
