#include "FullPlayer.h"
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
    return true;
}

void Scroll(benchmark::State& state, InvenItem::eUISubState tab) {
    if (!Open(state, tab)) return;
    const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
    ScrollThrough(state, tab == Card ? window.m_CpUIList_Card : window.m_CpUIList_Item);
}
BENCHMARK_CAPTURE(Scroll, items, Item)->Iterations(800)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Scroll, cards, Card)->Iterations(800)->Unit(benchmark::kMillisecond);

// All ten at once, with the list put in order and drawn anew.
void PickTen(benchmark::State& state) {
    if (!Open(state, Sell_Item)) return;
    for (auto _ : state) CpCmd::ProcessCmd(eCmd::II_SelectItem);
}
BENCHMARK(PickTen)->Iterations(100)->Unit(benchmark::kMillisecond);

}
