#include "SampleLobby.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/CpUI_ItemUpgrade.h"
#include "crafting/ItemUpgrade.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"

// How long the player waits for the windows of making and enhancing, with the frame in which he sees them,
// and how smoothly a gauge fills.

namespace {

Shared<CItem> Owned(std::string_view strCode) {
    return *std::ranges::find_if(User::Item,
                                 [&](auto& item) { return item->IsValid() && item->m_Tbl->code == strCode; });
}

// From the panel in his bag that leads there.
void LookAt(std::string_view strCode) {
    UIMgr::Show(eUI::Inven_Item);
    TooltipItem::Show(Owned(strCode), TooltipItem::eUIState::Default, eTTSide::Right);
    for (int i = 0; i < 60; ++i) Frame::AdvanceUnseen(FrameLength);
    Frame::Advance(FrameLength);
}

void OpenEnhancing(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    LookAt("WeapA0002");
    for (auto _ : state) {
        ItemUpgrade::Begin(Owned("WeapA0002"));
        Frame::Advance(FrameLength);
        state.PauseTiming();
        ItemUpgrade::Show(false);
        Frame::Advance(FrameLength);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenEnhancing)->Iterations(1)->Repetitions(2)->Unit(benchmark::kMillisecond);

void OpenMaking(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    LookAt("Design001");
    for (auto _ : state) {
        CpUI_ItemMake_Popup::Show(true);
        Frame::Advance(FrameLength);
        state.PauseTiming();
        CpUI_ItemMake_Popup::Show(false);
        Frame::Advance(FrameLength);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenMaking)->Iterations(1)->Repetitions(2)->Unit(benchmark::kMillisecond);

// A frame while five materials fly and fill the gauge.
void FillTheGauge(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    Shared<CItem> sabre = Owned("WeapA0002"), stones = Owned("UpStone01");
    ItemUpgrade::Begin(sabre);
    for (int i = 0; i < 5; ++i) ItemUpgrade::ProcSelectItemInInvenItemPopUp(stones);
    ITEM_UPGRADE_RES_S_TO_C recv{.nMoney = User::data.nMoney, .Upgrade = sabre->m_Data};
    recv.aMaterialItem.fill({stones->m_Data.Serial, I32(9)});
    recv.aGainExp = Each{400};
    recv.Upgrade.nExp = 2000;
    recv.Upgrade.byUpgrade = 4;
    ItemUpgrade::RecvItemUpgrade(recv);
    for (auto _ : state) Frame::Advance(FrameLength);
}
BENCHMARK(FillTheGauge)->Iterations(400)->Unit(benchmark::kMillisecond);

}
