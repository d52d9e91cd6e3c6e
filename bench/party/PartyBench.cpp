#include "content/OpenContent.h"
#include "data/tables/UnitTbl.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "platform/app/Folders.h"
#include "platform/assets/Assets.h"
#include "platform/scene/Scene.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "practice/Make.h"

#include <benchmark/benchmark.h>

// The party window of a player with 150 heroes, as many as there can be: what a press on "Automatic" takes,
// with the window that shows it and without.

namespace {

void Prepare() {
    static const bool opened = (OpenContent(Folders::BuiltIn().parent_path(), Tables::All), true);
    benchmark::DoNotOptimize(opened);
    EnterAsSamplePlayer();
    constexpr std::string_view codes[] = {"Keld00000", "Mordet000", "Dunho0000", "Sivra0000", "Wickett00"};
    User::data.byUnitSlotCnt = static_cast<std::uint8_t>(User::m_aUnit.size());
    for (int i = 0; User::FindEmptyUnitSlot() >= 0; ++i)
        User::AddUnit(MakeUnit(1'000'000 + i, codes[i % 5], 1 + i % 30), false);
}

void ChoosePartyOf150Heroes(benchmark::State& state) {
    Prepare();
    if (state.range(0)) {
        Copy(Assets::Load("Prefabs/UI/Interface"));
        Party::OpenForBattleReady(int(CpUI_Party::eState::EditParty), eParty::Normal);
    }
    // Another order each time, as the window leaves it.
    for (auto _ : state) {
        state.PauseTiming();
        std::ranges::reverse(User::m_aUnit);
        state.ResumeTiming();
        Party::AutoParty();
    }
    if (User::GetUnitCnt() != 150 || Party::GetPower(*Party::m_TempParty.CurParty()) == 0)
        state.SkipWithError("heroes are missing");
    Scene::End();
}
BENCHMARK(ChoosePartyOf150Heroes)->ArgName("window")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}
