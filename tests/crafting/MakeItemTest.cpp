/*
 * Checks making things from designs: the way through the popup, which of the player's things are
 * used up, the questions before something precious goes, and the effect of the answer. Open brings
 * up a design and Try sends the request or returns the text that prevents it. Replies come from
 * the practice server or are filled in by hand where the test needs certain contents. Two tests
 * load recipes of their own, linked to a design by its makeCode.
 */
#include "crafting/CpUI_ItemMake_Popup.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "net/protocol/NetResult.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "support/Tables.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using Popup = CpUI_ItemMake_Popup;

// Designs of the sample player's: one of a sword, and one that makes a hero of four slimes.
class MakeItemTest : public SampleTest {
protected:
    MakeItemTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
        UIMgr::Show(eUI::Inven_Item);
    }
    // Looks through the bag, the essences and the pieces in this order, because they are kept
    // apart. Gives the first match or null, and skips emptied places before their table row is
    // read.
    static Shared<CItem> Owned(std::string_view strCode) {
        for (auto* place : {&User::Item, &User::Essence, &User::Piece})
            for (const Shared<CItem>& item : *place)
                if (item->IsValid() && item->m_Tbl->code == strCode) return item;
        return nullptr;
    }
    static Shared<CUnitInfo> Hero(std::string_view strCode) {
        auto hero = std::ranges::find_if(
            User::m_aUnit, [&](auto& unit) { return unit->IsValid() && unit->tbl->Code == strCode; });
        return hero != User::m_aUnit.end() ? *hero : nullptr;
    }
    static void Open(std::string_view strDesign) {
        // Popup::Show isn't told which design is meant, so the right-hand tooltip has to hold it
        // beforehand.
        TooltipItem::Show(Owned(strDesign), TooltipItem::eUIState::Default, eTTSide::Right);
        TooltipItem::aItem[int(eTTSide::Right)]->Copy(Owned(strDesign));
        Popup::Show(true);
    }
    // What the player is told or asked; empty when the request is sent.
    static std::string Try() {
        // A box left from before would otherwise be taken for the outcome of this attempt.
        MsgBox::Close(true);
        Popup::SendItemMake();
        return MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
    }
    ITEM_MAKE_RES_S_TO_C Answer() {
        return Answers::To(PACKET(server.Expect<ITEM_MAKE_REQ_C_TO_S>())).front().As<ITEM_MAKE_RES_S_TO_C>();
    }

    Peer server;
};

}

TEST_F(MakeItemTest, MakesAMaterialFirstAndThenTheSword) {
    // Init empties the item in place, so the design now lacks its sabre.
    Owned("WeapA0002")->Init();
    Open("Design001");
    EXPECT_EQ(Try(), KW::Get("STR_MSG_LACKITEM"));
    // The missing material can be made itself, and the popup goes one level down to it, as the
    // name shows.
    Popup::UpdateList(0);
    EXPECT_EQ(Popup::m_This->m_ulDesignName->Text(), ItemTbl::GetData("WeapA0002")->aName[CurLanguage]);
    EXPECT_EQ(Try(), KW::Get("STR_ITUPGRADE_21_3"));
    Popup::UpdateList(1);
    EXPECT_TRUE(Popup::m_This->m_goIM_StageInfo->IsActive()) << "ash isn't made";
    MsgBox::Close(true);
    // Returning undoes one step at a time: from the stage information to the list, from the
    // material to the sword, and then out of the popup.
    Cmd_Return();
    EXPECT_TRUE(Popup::m_This->m_goIM_ListInfo->IsActive());
    Cmd_Return();
    EXPECT_TRUE(Popup::IsShow());
    Cmd_Return();
    EXPECT_FALSE(Popup::IsShow());
}

// The real servers take what the request names.
TEST_F(MakeItemTest, UsesUpWhatIsLeastMissed) {
    // Enough essences, so that the request depends on nothing but the choice among the sabres.
    Owned("Essence06")->m_Data.nCount = 10;
    Shared<CItem> better = Owned("WeapA0002"), plain = Owned("RingB0000"), withCard = Owned("RingA0002");
    // Two rings become sabres by taking over the table row, while each keeps its own data and
    // serial. That makes three candidates.
    for (const Shared<CItem>& sabre : {plain, withCard}) sabre->UpdateItem(sabre->m_Data, better->m_Tbl);
    better->m_Data.nExp = 70;
    plain->m_Data.nExp = 5;
    withCard->m_aCard[0]->Copy(User::Card[0]);
    Open("Design001");
    EXPECT_EQ(Try(), "");
    auto req = server.Expect<ITEM_MAKE_REQ_C_TO_S>();
    EXPECT_EQ(req.byMakeIdx, 0);
    // The design comes first in the list and the materials follow from index 1. The sabre with 5
    // experience is picked over the one with 70 and the one that holds a card.
    EXPECT_EQ(req.aSerial[0], Owned("Design001")->m_Data.Serial);
    EXPECT_EQ(req.aSerial[1], plain->m_Data.Serial);

    ITEM_MAKE_RES_S_TO_C recv{.nMoney = I32(7), .nResultType = I32(1)};
    recv.Create = MakeItem(4711, "WeapA0005");
    // The numbers are what is left and not what is taken: 0 removes the item, and 3 leaves three
    // pieces.
    recv.aItem[0] = {I64(Owned("Design001")->m_Data.Serial), I32(0)};
    recv.aItem[1] = {I64(plain->m_Data.Serial), I32(0)};
    recv.aItem[2] = {I64(Owned("Piece0006")->m_Data.Serial), I32(3)};
    // The reply is fully filled in, but with an error none of it may be applied, so the plain
    // sabre is still there afterwards.
    recv.nResult = NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT;
    Come(recv);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MSG_ERRUNEQUIP"));
    EXPECT_TRUE(plain->IsValid());
    recv.nResult = 0;
    // Fills the bag to the last place. The new sword then fits only if the used items leave before
    // it is added.
    for (int nSerial = 9000; User::GetEmptyItemSlotCnt() > 0; ++nSerial)
        User::AddItem(MakeItem(nSerial, "RingB0000"), false);
    ComeAwaited(recv); // the sword takes the place of what has gone
    EXPECT_FALSE(plain->IsValid());
    EXPECT_TRUE(better->IsValid());
    EXPECT_EQ(Owned("Piece0006")->m_Data.nCount, 3);
    EXPECT_TRUE(User::GetItem(4711));
    EXPECT_FALSE(Popup::IsShow());
}

TEST_F(MakeItemTest, AsksBeforeACardIsDestroyed) {
    Owned("Essence06")->m_Data.nCount = 10;
    Owned("WeapA0002")->m_aCard[0]->Copy(User::Card[0]);
    Open("Design001");
    EXPECT_NE(Try().find(User::Card[0]->m_Tbl->aName[CurLanguage]), std::string::npos);
    // While the question is open nothing has been sent yet.
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(MakeItemTest, HeroesAreUsedUpForAnother) {
    Open("Design006");
    // A hero who wears something brings up the warning about equipment first. Once the place is
    // empty, the next question comes, which CheckUnit answers.
    Hero("TSlime000")->equip[0]->Copy(Owned("WeapA0002"));
    EXPECT_EQ(Try(), KW::Get("STR_MSG_WARNINGUNITEQUIP"));
    Hero("TSlime000")->equip[0]->Init();
    EXPECT_NE(Try().find("★★"), std::string::npos);
    Popup::CheckUnit(); // "yes"
    Come(Answer());
    // The four heroes and the design itself are used up together.
    EXPECT_FALSE(Hero("TSlime000") || Hero("FSlime000") || Hero("WSlime001") || Hero("MSlime002"));
    EXPECT_FALSE(Owned("Design006"));
    EXPECT_FALSE(Popup::IsShow());
}

TEST_F(MakeItemTest, NobodyIsUsedUpTwice) {
    // The recipe asks for the same hero in two places. With one such hero owned, the second place
    // has to stay empty instead of naming the first hero again.
    LoadTable("ItemMakeData",
              "nIdx\tcode\taInfo.nResultType\taInfo.resultItem\taInfo.nMatCount\taInfo.material.aItem\n"
              "900\tTwins\tUnit\tUpslime00\t2\tUnit, TSlime000, 1; Unit, TSlime000, 1\n");
    LoadTable("ItemData", "wIdx\tcode\titemType\tmakeCode\n9000\tTwins\tDesign\tTwins\n");
    User::AddItem(MakeItem(4711, "Twins"), false);
    Open("Twins");
    EXPECT_EQ(Try(), KW::Get("STR_MSG_LACKITEM"));

    std::int64_t first = Hero("TSlime000")->data.Serial;
    // Two more of the same kind, with the serials 5000 and 5001, make it three for two places.
    for (int i = 0; i < 2; ++i) User::AddUnit(MakeUnit(5000 + i, "TSlime000", 2 + i), false);
    Popup::Show(true);
    Popup::OpenInvenUnitPopUp(int(CpUI_InvenUnitPopUp::eUIState::ItemMakeMaterialUnit), 1);
    Popup::ProcClickInvenUnitPopUpSlot(
        CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0)); // the third one
    // Opening the list again and then turning to another entry closes it, and the choice made
    // before has to survive that.
    Popup::OpenInvenUnitPopUp(int(CpUI_InvenUnitPopUp::eUIState::ItemMakeMaterialUnit), 1);
    Popup::SelectTreeList(0);
    EXPECT_FALSE(CpUI_InvenUnitPopUp::IsShow());
    EXPECT_EQ(Try(), "");
    auto req = server.Expect<ITEM_MAKE_REQ_C_TO_S>();
    // The design leads, the first place keeps the hero found for it, and the second has the one
    // picked by hand instead of 5000. The unused places are 0.
    EXPECT_EQ(req.aSerial, (Array<I64, 5>{I64(4711), I64(first), I64(5001)}));
}

TEST_F(MakeItemTest, TwoPlacesTakeTwoRings) {
    // The same with items: one ring in each of two places, which must not be met by one ring
    // counted twice.
    LoadTable("ItemMakeData",
              "nIdx\tcode\taInfo.nResultType\taInfo.resultItem\taInfo.nMatCount\taInfo.material.aItem\n"
              "900\tRings\tUnit\tUpslime00\t2\tItem, RingB0000, 1; Item, RingB0000, 1\n");
    LoadTable("ItemData", "wIdx\tcode\titemType\tmakeCode\n9000\tRings\tDesign\tRings\n");
    for (auto [nSerial, strCode] : {std::pair(4711, "Rings"), {4712, "RingB0000"}, {4713, "RingB0000"}})
        User::AddItem(MakeItem(nSerial, strCode), false);
    Open("Rings");
    EXPECT_EQ(Try(), "");
    auto aSerial = server.Expect<ITEM_MAKE_REQ_C_TO_S>().aSerial;
    // The sample player has such a ring already, so it is left open which two are taken; they have
    // to exist and differ.
    EXPECT_TRUE(User::GetItem(aSerial[1]) && User::GetItem(aSerial[2]));
    EXPECT_NE(aSerial[1], aSerial[2]);
}
