/*
 * Fills the places of the sample player, then measures how four lists scroll and how fast three
 * kinds of possessions are sorted. Each opener shows its window and returns the list in it, which
 * ScrollThrough moves and times. PutInOrder instead writes the key and direction into the static
 * fields of InvenSort and calls Sort. Both begin with Fill and stop when it finds no display.
 */
#include "FullPlayer.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/InvenUnit.h"
#include "player/User.h"

#include <random>

// The pickers of a player who has everything, on a display. And the orders in which they show it, of which
// none may take 2 ms.

namespace {

bool Fill(benchmark::State& state) {
    if (!GoToLobby(state)) return false;
    // FillPlaces stores the count in eight bits, so none of these may exceed 255.
    FillPlaces(User::m_aUnit, User::data.byUnitSlotCnt, 150);
    FillPlaces(User::Item, User::data.byItemSlotCnt, 150);
    FillPlaces(User::Card, User::data.byCardSlotCnt, 100);
    FillPlaces(User::SoulStone, User::data.bySoulStoneSlotCnt, 100);
    // Shown after the places are taken, so that the window opens on full lists.
    UIMgr::Show(eUI::Inven_Item);
    return true;
}

Ref<CpUIList> Heroes() {
    CpUI_InvenUnitPopUp::Show(true, CpUI_InvenUnitPopUp::eUIState::LeaderUnitSelect);
    return CpUI_InvenUnitPopUp::m_This->m_CpUIList;
}
Ref<CpUIList> Items() {
    using Picker = CpUI_InvenItemPopUp;
    return Picker::Show(Picker::eUIState::ItemUpgrade, Picker::eTab::Weapon, eTTSide::Right)->m_CpUIList_Item;
}
Ref<CpUIList> Cards() {
    return CpUI_InvenCardPopUp::Show(eTTSide::Right, CpUI_InvenCardPopUp::eUIState::Default)->m_CpUIList_Card;
}
Ref<CpUIList> HeroList() {
    InvenUnit::Show(true, CpUI_InvenUnit::eState::Default, false);
    return CpUI_InvenUnit::m_This->m_CpUIList;
}

void ScrollPicker(benchmark::State& state, Ref<CpUIList> (*open)()) {
    // The window is opened only after Fill, so the list that is scrolled already has everything in
    // it.
    if (Fill(state)) ScrollThrough(state, open());
}
// ScrollThrough turns around every 200 frames, so 800 frames are two rounds to the end and back.
BENCHMARK_CAPTURE(ScrollPicker, heroes, Heroes)->Iterations(800)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ScrollPicker, items, Items)->Iterations(800)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ScrollPicker, cards, Cards)->Iterations(800)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ScrollPicker, hero_list, HeroList)->Iterations(800)->Unit(benchmark::kMillisecond);

// Each order in both directions, from a list without any.
template <class Key, class T>
void PutInOrder(benchmark::State& state, eInven kind, Key& key, eHighLow& direction, List<Shared<T>>& owned) {
    if (!Fill(state)) return;
    // Seeded by default, so each run shuffles with the same numbers.
    std::mt19937 random;
    double slowest = 0;
    // The keys run up to and including CNT, each in two directions: with a CNT of 4, one iteration
    // sorts 10 times. The time reported per iteration is the sum of these sorts.
    for (auto _ : state)
        for (int nKey = 0; nKey <= static_cast<int>(Key::CNT); ++nKey)
            for (eHighLow way : {eHighLow::High, eHighLow::Low}) {
                state.PauseTiming();
                // Without this, each sort after the first would start from the order that the last
                // one left.
                std::ranges::shuffle(owned, random);
                key = static_cast<Key>(nKey);
                direction = way;
                state.ResumeTiming();
                double begin = WorkedMilliseconds();
                InvenSort::Sort(kind);
                // The longest single sort, in processor time of this thread, to hold against the 2
                // ms.
                slowest = std::max(slowest, WorkedMilliseconds() - begin);
            }
    state.counters["slowest ms"] = slowest;
}
void OrderHeroes(benchmark::State& state) {
    // Sort is told only the kind, so the key, direction and list given here must belong to that
    // same kind.
    PutInOrder(state, eInven::eUnit, InvenSort::m_Sort_Unit, InvenSort::m_Sort_Unit_HighLow, User::m_aUnit);
}
void OrderItems(benchmark::State& state) {
    PutInOrder(state, eInven::eItem, InvenSort::m_Sort_Item, InvenSort::m_Sort_Item_HighLow, User::Item);
}
void OrderCards(benchmark::State& state) {
    PutInOrder(state, eInven::eCard, InvenSort::m_Sort_Card, InvenSort::m_Sort_Card_HighLow, User::Card);
}
BENCHMARK(OrderHeroes)->Iterations(50)->Unit(benchmark::kMillisecond);
BENCHMARK(OrderItems)->Iterations(50)->Unit(benchmark::kMillisecond);
BENCHMARK(OrderCards)->Iterations(50)->Unit(benchmark::kMillisecond);

}
