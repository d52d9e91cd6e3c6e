#include "SampleLobby.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"

// How long the player waits for an item's panel, with the frame in which he sees it: the first time that he
// taps one in his inventory, and when a piece of equipment is compared with the one that the hero wears.

namespace {

using enum eTTSide;
using enum TooltipItem::eUIState;

void OpenItemPanelForTheFirstTime(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    UIMgr::Show(eUI::Inven_Item);
    for (int i = 0; i < 60; ++i) Frame::Advance(FrameLength);
    std::this_thread::sleep_for(std::chrono::seconds(2)); // a slow display has drawn them all by then
    for (auto _ : state) {
        TooltipItem::Show(User::m_aUnit[0]->equip[0], Default, Right);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenItemPanelForTheFirstTime)->Iterations(1)->Unit(benchmark::kMillisecond);

void CompareItems(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (int nHero = 0; auto _ : state) {
        state.PauseTiming();
        for (eTTSide side : {Left, Right}) TooltipItem::Close(side);
        for (int i = 0; i < 40; ++i) Frame::AdvanceUnseen(FrameLength);
        nHero = (nHero + 1) % 10;
        state.ResumeTiming();
        TooltipItem::Show(User::m_aUnit[nHero]->equip[0], UnitEquip, Left);
        TooltipItem::Show(User::m_aUnit[nHero + 1]->equip[0], Default, Right);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(CompareItems)->Iterations(50)->Unit(benchmark::kMillisecond);

}
