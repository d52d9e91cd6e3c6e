#include "FullPlayer.h"
#include "SampleLobby.h"
#include "inventory/CpUI_InvenItem.h"
#include "player/User.h"

// The inventory on a display, with every place paid for and taken: whether its longest tabs scroll smoothly,
// and how long a tap takes to answer.

namespace {

using enum InvenItem::eUISubState;

bool Open(benchmark::State& state, InvenItem::eUISubState tab) {
    if (!GoToLobby(state)) return false;
    UIMgr::Show(eUI::Inven_Item, tab);
    FillPlaces(User::Item, User::data.byItemSlotCnt, 150);
    FillPlaces(User::Card, User::data.byCardSlotCnt, 100);
    CpUI_InvenItem::m_This->UpdateUI();
    for (int i = 0; i < 60; ++i) Frame::Advance(FrameLength);
    return true;
}

// A line every five frames, to the end and back.
void Scroll(benchmark::State& state, InvenItem::eUISubState tab) {
    if (!Open(state, tab)) return;
    const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
    ScrollView& list =
        *(tab == Card ? window.m_upPanelCard : window.m_upPanelItem)->Owner().Get<ScrollView>();
    int nFrame = 0;
    double slowest = 0;
    for (auto _ : state) {
        auto begin = std::chrono::steady_clock::now();
        list.MoveBy({0, nFrame++ % 160 < 80 ? 28 : -28});
        Frame::Advance(FrameLength);
        std::chrono::duration<double, std::milli> took = std::chrono::steady_clock::now() - begin;
        slowest = std::max(slowest, took.count());
    }
    state.counters["slowest ms"] = slowest;
}
BENCHMARK_CAPTURE(Scroll, items, Item)->Iterations(640)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Scroll, cards, Card)->Iterations(640)->Unit(benchmark::kMillisecond);

// All ten at once, with the list put in order and drawn anew.
void PickTen(benchmark::State& state) {
    if (!Open(state, Sell_Item)) return;
    for (auto _ : state) CpCmd::ProcessCmd(eCmd::II_SelectItem);
}
BENCHMARK(PickTen)->Iterations(100)->Unit(benchmark::kMillisecond);

}
