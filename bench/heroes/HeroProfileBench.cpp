#include "SampleLobby.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "player/Possessions.h"

// How long the player waits for each tab of a hero's profile, with the frame in which he sees it: the first
// time and later.

namespace {

void OpenHeroProfile(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (int nHero = 0; auto _ : state) {
        CpUI_UnitProfile::m_eUIState = CpUI_UnitProfile::eUIState(state.range(0));
        UnitProfile::m_UnitInfo = User::m_aUnit[nHero++];
        UIMgr::Show(eUI::UnitProfile);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenHeroProfile)->DenseRange(0, 3)->Iterations(1)->Repetitions(3)->Unit(benchmark::kMillisecond);

}
