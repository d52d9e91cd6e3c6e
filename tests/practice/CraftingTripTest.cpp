/*
 * Takes a new player through the crafting windows in one session: a sabre is enhanced, a crown is
 * made, cards are mixed, dust becomes essence and soul stones are fused. The helpers turn an item
 * code or a visible place into the index that the commands expect. Each step waits for the change
 * in the player's possessions before it closes its windows. At the end the possessions are written
 * down, the player logs out and in again, and both lists must be the same.
 */
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "practice/Trip.h"
#include "tooltips/TooltipItem.h"
#include "ui/commands/Commands.h"

namespace {

// Making, enhancing and fusing against the practice server, by touch alone.
class CraftingTripTest : public TripTest {
protected:
    void PressTab(eShowType tab) {
        Tap(&CpUI_InvenItem::m_This->m_aTabBg[tab]->Owner());
        AdvanceFor(0.5f);
    }
    // What the picker beside the window offers there.
    void PressCard(int place) {
        // A place counts what is visible from the top, and GetListIdx turns it into the index the
        // command wants.
        Press(eCmd::ICP_ClickCardSlot, CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(place));
    }
    void PressItem(std::string_view code) {
        const CpUIList& list = *CpUI_InvenItemPopUp::m_This->m_CpUIList_Item;
        // Searches the picker's own order, which is not that of the inventory. The item has to be
        // on offer.
        int place = 0;
        while (CpUI_InvenItemPopUp::GetItemByUIIdx(list.GetListIdx(place))->m_Tbl->code != code) ++place;
        Press(eCmd::IIP_ClickItemSlot, list.GetListIdx(place));
    }
    // In the inventory itself
    void PressOwned(std::string_view code) {
        int place = 0;
        while (KindOf(eShowType::ITEM).At(place).Tbl()->code != code) ++place;
        Press(eCmd::ClickItemSlot, CpUI_InvenItem::m_This->m_CpUIList_Item->GetListIdx(place));
    }
    static Shared<CItem> Owned(std::string_view code) {
        // Validity is asked first, because the list may hold places without a valid item.
        auto isIt = [&](auto& item) { return item->IsValid() && item->m_Tbl->code == code; };
        auto item = std::ranges::find_if(User::Item, isIt);
        // Null means that he owns none, which is how the test sees that a design is used up.
        return item != User::Item.end() ? *item : nullptr;
    }
    void CloseReveal() {
        Press(eCmd::ST_SkipStoreResult);
        Press(eCmd::CloseStoreReward);
    }
    // What a login must bring back.
    static auto Everything() {
        // A set of serials with amounts, so the order in which things lie after the login does not
        // matter. Count and experience are added into one number, and a card simply counts as 1.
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

    // A sabre is enhanced with whetstones; nobody waits for the end of the show
    Shared<CItem> sabre = Owned("WeapA0002");
    // The pointer to the sabre is taken before the upgrade and read after it, so the answer has to
    // change the same object.
    PressOwned("WeapA0002");
    Press(eCmd::TI_ItemUpgrade);
    for (int i = 0; i < 3; ++i) PressItem("UpStone01");
    Press(eCmd::IU_SendUpgradeItem);
    // Waits for a level above 2 and not for an exact one.
    ASSERT_TRUE(AdvanceUntil([&] { return sabre->m_Data.byUpgrade > 2; }));
    Press(eCmd::Return);
    AdvanceFor(0.5f);
    EXPECT_TRUE(TooltipItem::IsShow(eTTSide::Right, sabre->m_Data.Serial));
    Press(eCmd::Return);

    // Four slimes share a crown, although some of them are precious
    int nHeroes = User::GetUnitCnt();
    PressOwned("Design006");
    Press(eCmd::TI_MakeItem);
    Press(eCmd::IM_CheckUnit);
    // Four heroes go in and one comes out: with 20 before, 17 are left.
    ASSERT_TRUE(AdvanceUntil([&] { return User::GetUnitCnt() == nHeroes - 3; }));
    CloseReveal();
    EXPECT_FALSE(Owned("Design006"));

    // Three cards, of which the player takes one back
    PressTab(eShowType::CARD);
    auto nCards = KindOf(eShowType::CARD).CountOwned();
    Press(eCmd::II_ShowMixMenu);
    for (int i = 0; i < 3; ++i) PressCard(0);
    // Empties the second of the three slots again. The next press fills it with another card, so
    // that three lie there when the mix begins.
    Press(eCmd::CM_ClickCardSlot, 1);
    PressCard(1);
    Press(eCmd::CM_ProcCardMix);
    // Three cards become one, so the count falls by 2. The soul stones below follow the same sum.
    ASSERT_TRUE(AdvanceUntil([&] { return KindOf(eShowType::CARD).CountOwned() == nCards - 2; }));
    CloseReveal();
    Press(eCmd::CM_CloseCardMix);

    // Essence from ten times its dust
    PressTab(eShowType::ESSENCE);
    int nEssences = User::GetEssenceCnt("Essence05"), nDust = User::GetEssenceCnt("Essence00");
    Press(eCmd::II_ClickEssenceSlot, 7);
    Press(eCmd::TI_UseItem);
    ASSERT_TRUE(AdvanceUntil([&] { return User::GetEssenceCnt("Essence05") == nEssences + 1; }));
    // One essence costs ten dust: 25 dust would become 15.
    EXPECT_EQ(User::GetEssenceCnt("Essence00"), nDust - 10);
    AdvanceFor(0.5f);
    Press(eCmd::CloseMsgBox);
    Press(eCmd::TI_CloseTooltip_Item);

    // Three soul stones of a kind
    PressTab(eShowType::SOULSTONE);
    auto nStones = KindOf(eShowType::SOULSTONE).CountOwned();
    Press(eCmd::II_ShowMixMenu);
    for (int i = 0; i < 3; ++i) PressItem("SoulF0000");
    Press(eCmd::SSM_ProcSoulStoneMix);
    ASSERT_TRUE(AdvanceUntil([&] { return KindOf(eShowType::SOULSTONE).CountOwned() == nStones - 2; }));
    CloseReveal();
    Press(eCmd::SSM_CloseSoulStoneMix);

    // Written down after the last fusion has been answered, so nothing is still on its way when he
    // logs out.
    auto owned = Everything();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Everything(), owned);
}
