#include "content/OpenContent.h"
#include "core/resources/ResourceMgr.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"
#include "platform/ui/PanelDrawing.h"
#include "player/Possessions.h"
#include "player/User.h"

#include <benchmark/benchmark.h>

// The party window of a player who has all the heroes that he can have. At 60 frames a second a frame has
// 16.7 ms, drawing included.

namespace {

constexpr float FrameLength = 1.0f / 60;
constexpr int Heroes = 150;

void OpenWindow(CpUI_Party::eState state) {
    static const bool opened = (OpenContent(Folders::BuiltIn().parent_path(), Tables::All), true);
    if (opened && !UIMgr::Instance()) Copy(Assets::Load("Prefabs/UI/Interface"));
    User::Init();
    Party::Init();
    User::data.byUnitSlotCnt = Heroes;
    for (int i = 1; User::GetUnitCnt() < Heroes; ++i) { // not every index is a hero
        UNIT_DATA hero;
        hero.wIdx = static_cast<std::uint16_t>(i);
        hero.Serial = i;
        hero.byLevel = static_cast<std::uint8_t>(1 + i % 60);
        User::AddUnit(hero, false);
    }
    Party::Show(true, static_cast<int>(state));
    for (int i = 0; i < 30; ++i) Frame::AdvanceUnseen(FrameLength);
}

// A fast swipe through the whole list, there and back: a column of heroes in every fifth frame.
void ScrollThroughAllHeroes(benchmark::State& state) {
    OpenWindow(CpUI_Party::eState::EditParty);
    CpUI_Party& window = *CpUI_Party::m_This;
    float step = -30;
    double slowest = 0;
    int nFarthest = 0;
    for (auto _ : state) {
        int nLine = window.m_CpUIList_Unit->m_nStartLineIdx;
        nFarthest = std::max(nFarthest, nLine);
        if (nLine >= Heroes / 2 - 6) step = 30;
        if (nLine == 0) step = -30;
        auto start = std::chrono::steady_clock::now();
        window.m_upPanelUnit->MoveBy({step, 0});
        Frame::AdvanceUnseen(FrameLength);
        PanelDrawing::Arrange();
        std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
        slowest = std::max(slowest, time.count());
    }
    state.counters["columns"] = nFarthest;
    state.counters["slowest_ms"] = slowest;
    Scene::End();
}
BENCHMARK(ScrollThroughAllHeroes)->Unit(benchmark::kMicrosecond);

// After every change of a party.
void Refresh(benchmark::State& state) {
    OpenWindow(CpUI_Party::eState::EditParty);
    for (auto _ : state) CpUI_Party::m_This->UpdateUI();
    Scene::End();
}
BENCHMARK(Refresh)->Unit(benchmark::kMicrosecond);

// Each time from another order, with the refresh.
void ChooseParty(benchmark::State& state) {
    OpenWindow(CpUI_Party::eState::EditParty);
    for (auto _ : state) {
        state.PauseTiming();
        std::ranges::reverse(User::m_aUnit);
        state.ResumeTiming();
        Party::AutoParty();
    }
    if (!Party::m_TempParty.CurParty()->m_aMember[ePartyPos::BackRight]->IsValid())
        state.SkipWithError("places are left");
    Scene::End();
}
BENCHMARK(ChooseParty)->Unit(benchmark::kMicrosecond);

}
