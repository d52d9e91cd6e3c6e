#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "practice/Trip.h"
#include "ui/commands/Commands.h"

namespace {

// Making, enhancing and fusing against the practice server, by touch alone.
class CraftingTripTest : public TripTest {
protected:
    void Press(eCmd command, int value = 0) {
        const Step step[] = {{.button = command, .value = value, .pause = 0.7f}};
        ASSERT_TRUE(Way::Go(step));
        AdvanceFor(0.5f);
    }
    void PressTab(eShowType tab) {
        Tap(&CpUI_InvenItem::m_This->m_aTabBg[tab]->Owner());
        AdvanceFor(0.5f);
    }
    // What the picker beside the window offers there.
    void PressCard(int place) {
        Press(eCmd::ICP_ClickCardSlot, CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(place));
    }
    void PressItem(int place) {
        Press(eCmd::IIP_ClickItemSlot, CpUI_InvenItemPopUp::m_This->m_CpUIList_Item->GetListIdx(place));
    }
    void CloseReveal() {
        Press(eCmd::ST_SkipStoreResult);
        Press(eCmd::CloseStoreReward);
    }
    // What a login must bring back.
    static auto Owned() {
        std::set<std::pair<std::int64_t, int>> owned;
        for (const auto* place : {&User::Item, &User::Essence, &User::SoulStone})
            for (const Shared<CItem>& item : *place)
                if (item->IsValid())
                    owned.emplace(item->m_Data.Serial, item->m_Data.nCount + item->m_Data.nExp);
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid()) owned.emplace(card->m_Data.Serial, 1);
        return std::tuple(owned, User::GetUnitCnt(), User::data.nMoney);
    }
};

}

TEST_F(CraftingTripTest, WhatComesOfItIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);
    AdvanceFor(0.5f);

    // Three cards, of which the player takes one back
    PressTab(eShowType::CARD);
    auto nCards = KindOf(eShowType::CARD).CountOwned();
    Press(eCmd::II_ShowMixMenu);
    for (int i = 0; i < 3; ++i) PressCard(0);
    Press(eCmd::CM_ClickCardSlot, 1);
    PressCard(1);
    Press(eCmd::CM_ProcCardMix);
    ASSERT_TRUE(AdvanceUntil([&] { return KindOf(eShowType::CARD).CountOwned() == nCards - 2; }));
    CloseReveal();
    Press(eCmd::CM_CloseCardMix);

    // Three soul stones; the first one is of another kind than those behind it
    PressTab(eShowType::SOULSTONE);
    auto nStones = KindOf(eShowType::SOULSTONE).CountOwned();
    Press(eCmd::II_ShowMixMenu);
    for (int i = 0; i < 3; ++i) PressItem(1);
    Press(eCmd::SSM_ProcSoulStoneMix);
    ASSERT_TRUE(AdvanceUntil([&] { return KindOf(eShowType::SOULSTONE).CountOwned() == nStones - 2; }));
    CloseReveal();
    Press(eCmd::SSM_CloseSoulStoneMix);

    auto owned = Owned();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Owned(), owned);
}
