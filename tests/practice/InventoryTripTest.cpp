#include "inventory/CpUI_InvenItem.h"
#include "practice/Trip.h"
#include "ui/commands/Commands.h"

namespace {

using enum InvenItem::eUISubState;

// The inventory against the practice server, by touch alone.
class InventoryTripTest : public TripTest {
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
    // On what lies in a place, which must be in view.
    void PressPlace(eCmd command, int place) {
        const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
        bool isCard = command == eCmd::II_ClickCardSlot;
        Press(command, (isCard ? window.m_CpUIList_Card : window.m_CpUIList_Item)->GetListIdx(place));
    }
    // What a login must bring back.
    static auto Owned() {
        auto serials = [](auto& list) {
            std::set<std::pair<std::int64_t, int>> owned;
            for (auto& entry : list)
                if (Possession it{entry}; it) owned.emplace(it.Serial(), it.Count());
            return owned;
        };
        return std::tuple(serials(User::Item), serials(User::Piece), serials(User::SoulStone),
                          User::data.nMoney, User::data.nGem, User::data.byItemSlotCnt);
    }
    bool Come(auto&& hasCome) { return AdvanceUntil(hasCome); }
};

}

TEST_F(InventoryTripTest, WhatFingersSellAndTakeApartIsGoneAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);
    auto countOf = [](eShowType tab) { return KindOf(tab).CountOwned(); };
    int nItems = countOf(eShowType::ITEM), nMoney = User::data.nMoney;

    // Ten at once, but for one that stays
    Press(eCmd::II_ShowSellMenu);
    Press(eCmd::II_SelectItem);
    auto nPicked = static_cast<int>(m_SelectList.size());
    PressPlace(eCmd::ClickItemSlot, 0);
    Press(eCmd::II_SellItem);
    Press(eCmd::II_SellItem);
    ASSERT_TRUE(Come([&] { return countOf(eShowType::ITEM) == nItems - nPicked + 1; }));
    EXPECT_GT(User::data.nMoney, nMoney);
    Press(eCmd::II_CancleSellItem);

    // The last one is taken apart
    Press(eCmd::OpenInven_Item, int(Dismantle_Item));
    Press(eCmd::II_SelectItem);
    ASSERT_FALSE(m_SelectList.empty());
    std::int64_t nGone = m_SelectList.front().m_nSerial;
    Press(eCmd::II_DismantleItem);
    Press(eCmd::II_DismantleItem);
    ASSERT_TRUE(Come([&] { return !User::GetItem(nGone); }));
    Press(eCmd::PT_CloseReward);
    Tap(&CpUI_InvenItem::m_This->m_cpDismantleCancle->Owner());
    AdvanceFor(0.5f);

    // A whole stack
    PressTab(eShowType::PIECE);
    Press(eCmd::II_ShowSellMenu);
    nGone = User::Piece[0]->m_Data.Serial;
    PressPlace(eCmd::ClickItemSlot, 0);
    Press(eCmd::ClickSellBox);
    Press(eCmd::II_SellItem);
    Press(eCmd::II_SellItem);
    ASSERT_TRUE(Come([&] { return !User::GetPiece(nGone); }));
    Press(eCmd::II_CancleSellItem);

    // More room
    PressTab(eShowType::ITEM);
    int nPlaces = User::data.byItemSlotCnt;
    Press(eCmd::InvenItem_AddSlot);
    Press(eCmd::InvenItem_AddSlot);
    ASSERT_TRUE(Come([&] { return User::data.byItemSlotCnt == nPlaces + 5; }));

    auto owned = Owned();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Owned(), owned);
}
