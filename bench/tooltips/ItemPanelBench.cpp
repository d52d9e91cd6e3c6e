#include "SampleLobby.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"

#include <benchmark/benchmark.h>

// Two pieces of equipment side by side, each with a set, five levels of enhancing and a card: from the touch
// to the first frame with both.

static void CompareItems(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    using enum eTTSide;
    const CUnitInfo& hero = *User::m_aUnit[0];
    for (auto _ : state) {
        TooltipItem::Show(hero.equip[0], TooltipItem::eUIState::UnitEquip, Left);
        TooltipItem::Show(hero.equip[1], TooltipItem::eUIState::Default, Right);
        Frame::Advance(FrameLength);
        state.PauseTiming();
        for (eTTSide side : {Left, Right}) TooltipItem::Close(side);
        for (int i = 0; i < 40; ++i) Frame::AdvanceUnseen(FrameLength);
        state.ResumeTiming();
    }
}
BENCHMARK(CompareItems)->Unit(benchmark::kMillisecond);
