#include "battle/Stage.h"
#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"
#include "practice/Enter.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

// How long a player waits until he sees a stage, with everything cached, and what is left of it when he has
// gone.

namespace {

constexpr float FrameLength = 1.0f / 60;

float MegabytesUsed() { return static_cast<float>(mallinfo2().uordblks) / 1e6f; }

// The seconds that pass for him: a frame takes its time even when the machine is quicker.
float GoTo(eScene scene, eUI screen) {
    using Watch = std::chrono::steady_clock;
    SceneMgr::ChangeScene(scene, screen, false, 0);
    float fSeconds = 0;
    do {
        Watch::time_point start = Watch::now();
        Frame::AdvanceUnseen(FrameLength);
        fSeconds += std::max(FrameLength, std::chrono::duration<float>(Watch::now() - start).count());
    } while (SceneMgr::CurScene() != scene || CpUI_Loading::IsShow());
    return fSeconds;
}

void EnterAndLeaveStage(benchmark::State& state) {
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    EnterAsSamplePlayer();
    GoTo(eScene::Lobby, eUI::World);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData("Stage1000");
    Stage::m_Stage->code = "Stage1000";
    float fShown = 0, fEarly = 0;
    int nTimes = 0;
    for (auto _ : state) {
        fShown += GoTo(eScene::Battle, eUI::Battle);
        GoTo(eScene::Lobby, eUI::World);
        if (++nTimes == 100) fEarly = MegabytesUsed();
    }
    state.counters["shown after (s)"] = fShown / static_cast<float>(nTimes);
    state.counters["MB after 100"] = fEarly;
    state.counters["MB at the end"] = MegabytesUsed();
    Scene::End();
}
BENCHMARK(EnterAndLeaveStage)->Iterations(1000)->Unit(benchmark::kMillisecond);

}
