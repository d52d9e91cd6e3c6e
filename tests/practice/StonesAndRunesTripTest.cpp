/*
 * Changes soul stones and equipment through the windows, then logs out and in again and compares
 * what comes back with what was noted before. Items are followed by their serial, which still
 * finds them after the login. Since answers come late, a step that builds on a paid change first
 * waits until the item shows it.
 */
#include "data/tables/StageTbl.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "practice/Trip.h"
#include "tooltips/TooltipItem.h"
#include "ui/commands/Commands.h"

#include <ranges>

namespace {

using enum eTTSide;

// Soul scrolls, sockets, runes and sources against the practice server, by touch alone.
class StonesAndRunesTripTest : public TripTest {
protected:
    void Open(const Shared<CItem>& item) {
        TooltipItem::Show(item, TooltipItem::eUIState::Default, Right);
        AdvanceFor(0.5f);
    }
    static Shared<CItem> Find(std::string_view code) {
        // Gives the first valid item with this code. The player must own one, as the result is
        // dereferenced at once.
        return *std::ranges::find_if(
            User::Item, [&](const Shared<CItem>& it) { return it->IsValid() && it->m_Tbl->code == code; });
    }
    // Gives 0 for an empty slot, which is how the end of the test sees that the stone has left the
    // first scroll.
    static std::int64_t StoneIn(int nPage, int nSlot) {
        return User::aSoulScroll[nPage]->m_aEquip[nSlot]->m_Data.Serial;
    }
};

}

TEST_F(StonesAndRunesTripTest, WhatFingersSetAndPayForIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);

    // A stone goes from the first scroll into the second, which helps in the labyrinth.
    constexpr int Fire = 0, Water = 1, Labyrinth = 3;
    std::int64_t nStone = StoneIn(0, Fire);
    Press(eCmd::SS_OpenSoulScroll);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, Fire);
    Press(eCmd::TI_UnequipItem);
    Press(eCmd::TI_UnequipSoulStone);
    Press(eCmd::SS_ChangeSoulScroll, 1);
    Press(eCmd::SS_ToggleStageType);
    Press(eCmd::SS_SelectStageType, Labyrinth);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, Water);
    Press(eCmd::TI_SendUnlockSSSlot);
    Press(eCmd::TU_ClickSoulStoneEquipSlot, Fire);
    // The row of the stone is not known beforehand, so rows 0 to 27 are searched for its serial.
    // Rows without an item give null and are passed over.
    auto rows = std::views::iota(0, 28);
    auto row = std::ranges::find_if(rows, [=](int nRow) {
        Shared<CItem> stone = CpUI_InvenItemPopUp::GetItemByUIIdx(nRow);
        return stone && stone->m_Data.Serial == nStone;
    });
    ASSERT_NE(row, rows.end());
    Press(eCmd::IIP_ClickItemSlot, *row);
    Press(eCmd::TI_EquipItem);
    EXPECT_EQ(StoneIn(1, Fire), nStone);
    Press(eCmd::Return);

    // A sabre gets a second socket, a card and other runes.
    Cmd_OpenInven_Item(0);
    Shared<CItem> sabre = Find("WeapA0002");
    std::int64_t nSabre = sabre->m_Data.Serial;
    Open(sabre);
    Press(eCmd::TI_UnlockCardSlot, 1);
    Press(eCmd::TI_UnlockCardSlot, 1); // yes
    ASSERT_TRUE(AdvanceUntil([&] { return sabre->m_Data.bLock[1] == 0; }));
    Press(eCmd::TI_UnlockCardSlot, 0);
    Press(eCmd::ICP_ClickCardSlot, CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(0));
    // Read once the click has put the card into the right tooltip, and before it is equipped.
    std::int64_t nCard = TooltipItem::aCard[Right]->m_Data.Serial;
    Press(eCmd::TI_EquipItem);
    ASSERT_TRUE(AdvanceUntil([&] { return sabre->m_Data.CardSerial[0] == nCard; }));
    Press(eCmd::ICP_CloseInvenCardPopUp);
    Open(sabre);
    Press(eCmd::TI_ItemResetOption);
    Press(eCmd::ItemResetOp, 0);
    Press(eCmd::ResetItemOp);
    ASSERT_TRUE(AdvanceUntil([&] { return sabre->m_Data.byState == 1; }));
    // Noted only after the state has changed, so these are the new runes and not those from before
    // the reset.
    auto runes = sabre->m_Data.aOptionType;
    AdvanceFor(4);
    Press(eCmd::CloseStoreReward);

    // A ring becomes what it is made of.
    std::int64_t nRing = Find("RingB0000")->m_Data.Serial;
    Open(Find("RingB0000"));
    Press(eCmd::TI_ItemDismantle);
    Press(eCmd::TI_ItemDismantle); // yes
    ASSERT_TRUE(AdvanceUntil([&] { return !User::GetItem(nRing); }));
    Press(eCmd::CloseMsgBox);
    // Noted after the last payment and the dismantling, so the comparison at the end covers all
    // costs and gains.
    int nMoney = User::data.nMoney, nGem = User::data.nGem;

    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(StoneIn(0, Fire), 0);
    EXPECT_EQ(StoneIn(1, Fire), nStone);
    EXPECT_EQ(User::aSoulScroll[1]->m_Data.byType, int(eStageType::Labyrinth));
    EXPECT_EQ(User::aSoulScroll[1]->m_Data.aLock[Water], 0);
    // Fetched again by its serial, because the old pointer could still show the item as it was
    // before the login.
    sabre = User::GetItem(nSabre);
    EXPECT_EQ(sabre->m_Data.bLock[1], 0);
    EXPECT_EQ(sabre->m_aCard[0]->m_Data.Serial, nCard);
    EXPECT_EQ(sabre->m_Data.aOptionType, runes);
    EXPECT_FALSE(User::GetItem(nRing));
    EXPECT_EQ(std::pair(int(User::data.nMoney), int(User::data.nGem)), std::pair(nMoney, nGem));
}
