/*
 * Checks upgrading from the choice of materials to the finished gauge. ItemUpgrade keeps the
 * target and the materials in static state, which the fixture begins anew with the sabre. Choose
 * fills the places, Try sends the request or returns the text that holds it back, Answer has the
 * practice server reply, and the reply takes effect once it is passed to Come. The window runs
 * behind the data: the item changes at once, the gauge later.
 */
#include "crafting/ItemUpgrade.h"
#include "crafting/CpUI_ItemUpgrade.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

namespace {

// A sabre and whetstones of the sample player's.
class ItemUpgradeTest : public SampleTest {
protected:
    // The members below are initialised before this body runs, so the sabre is already found when
    // Begin receives it.
    ItemUpgradeTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
        ItemUpgrade::Begin(sabre);
    }
    // The first match is taken without a check, so the sample player has to own the code.
    static Shared<CItem> Owned(std::string_view strCode) {
        return *std::ranges::find_if(
            User::Item, [&](auto& item) { return item->IsValid() && item->m_Tbl->code == strCode; });
    }
    // One call adds one piece, so choosing from a stack several times takes several pieces of it.
    static void Choose(const Shared<CItem>& item, int nTimes = 1) {
        while (nTimes-- > 0) ItemUpgrade::ProcSelectItemInInvenItemPopUp(item);
    }
    // What the player is told; empty when the request is sent.
    static std::string Try() {
        // Closing an older box first makes sure that the text returned belongs to this attempt.
        MsgBox::Close(true);
        ItemUpgrade::SendUpgradeItem();
        return MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
    }
    // Only works out the reply; the test decides when it arrives and what happens before that.
    ITEM_UPGRADE_RES_S_TO_C Answer() {
        return Answers::To(PACKET(server.Expect<ITEM_UPGRADE_REQ_C_TO_S>()))
            .front()
            .As<ITEM_UPGRADE_RES_S_TO_C>();
    }
    static auto State(const ITEM_DATA& item) { return std::tuple(item.byUpgrade, item.nExp); }

    Peer server;
    Shared<CItem> sabre = Owned("WeapA0002"), stones = Owned("UpStone01");
};

}

TEST_F(ItemUpgradeTest, OffersWhatIsNotChosenYet) {
    int nStones = stones->m_Data.nCount;
    // Seven are offered but five fit. The sabre is refused as a material for itself, which shows
    // in the cost of five pieces.
    Choose(stones, 7);
    Choose(sabre);
    EXPECT_EQ(ItemUpgrade::FreeCount(*stones), nStones - 5);
    EXPECT_EQ(ItemUpgrade::GetUpgradeCost(), 5 * (1000 + 50));
    // Place 0 is the target and the materials follow it. After one is taken out the others close
    // up, so four of them fill 0 to 3.
    ItemUpgrade::ClickItemSlot(2);
    EXPECT_EQ(ItemUpgrade::FreeCount(*stones), nStones - 4);
    EXPECT_TRUE(ItemUpgrade::MaterialAt(3));
    EXPECT_FALSE(ItemUpgrade::MaterialAt(4));

    ADD_ITEM_RES_S_TO_C more; // the whole stack
    more.Item = stones->m_Data;
    // The message gives the new size of the stack and not what was added: of nStones + 10, four
    // are still chosen and 6 more than before are free.
    more.Item.nCount = nStones + 10;
    Come(more);
    EXPECT_EQ(ItemUpgrade::FreeCount(*stones), nStones + 6);
    // Taking the target away gives back the materials as well.
    ItemUpgrade::ClickItemSlot(0);
    EXPECT_FALSE(ItemUpgrade::Target());
    EXPECT_EQ(ItemUpgrade::FreeCount(*stones), nStones + 10);
}

TEST_F(ItemUpgradeTest, SaysWhatIsMissing) {
    EXPECT_EQ(Try(), KW::Get("STR_ITUPGRADE_21_3"));
    Choose(stones);
    // One stone costs 1050, so this is one coin short.
    User::SetMoney(eMoneyType::Gold, 1049);
    EXPECT_EQ(Try(), KW::Get("HT_FRIEND_7_24"));
    User::SetMoney(eMoneyType::Gold, 10'000);
    Shared<CItem> ring = Owned("RingA0002");
    // A material that has been upgraded itself calls for a question, and sending once more while
    // it is open counts as consent.
    ring->m_Data.byUpgrade = 1;
    Choose(ring);
    EXPECT_EQ(Try(), KW::Get("STR_ITUPGRADE_22_01"));
    ItemUpgrade::SendUpgradeItem(); // "yes"
    auto req = server.Expect<ITEM_UPGRADE_REQ_C_TO_S>();
    EXPECT_EQ(req.UpgradeItemSerial, sabre->m_Data.Serial);
    EXPECT_EQ(req.aMaterialSerial[1], ring->m_Data.Serial);
    sabre->m_Data.byUpgrade = 15;
    EXPECT_EQ(Try(), KW::Get("STR_ITUPGRADE_21_1"));
    ItemUpgrade::Begin(nullptr);
    EXPECT_EQ(Try(), KW::Get("STR_ITUPGRADE_21_2"));
}

TEST_F(ItemUpgradeTest, AsksBeforeACardIsDestroyed) {
    Shared<CItem> ring = Owned("RingA0002");
    ring->m_aCard[0]->Copy(User::Card[0]);
    Choose(ring);
    EXPECT_NE(Try().find(User::Card[0]->m_Tbl->aName[CurLanguage]), std::string::npos);
    // The same ring without its card goes through unasked; the empty text means that the request
    // was sent.
    ring->m_aCard[0]->Init();
    EXPECT_EQ(Try(), "") << "as precious as it is";
}

// Also when all of them bring as little as they can.
TEST_F(ItemUpgradeTest, SaysWhatTheMaterialsCanDo) {
    const CpUI_ItemUpgrade& window = *CpUI_ItemUpgrade::m_This;
    EXPECT_FALSE(window.m_ulOutcome->Owner().IsActive());
    Choose(stones, 3);
    // The least is six tenths of the full experience. Multiplying before dividing keeps the
    // integer from losing more than the last fraction.
    int nMost = 3 * stones->m_Tbl->nUpgradeExp, nLeast = nMost * 6 / 10;
    int nLow = Enhancing::LevelAt(0, nLeast).nLevel, nHigh = Enhancing::LevelAt(0, nMost).nLevel;
    // The two levels have to differ, or the text couldn't show that the lower one comes first.
    ASSERT_LT(nLow, nHigh);
    EXPECT_EQ(window.m_ulOutcome->Text(), Format(KW::Get("STR_ITUPGRADE_23_01"), nLow, nHigh));
    int nNext = EquipUpgradeTbl::GetData(sabre->m_Tbl->UpgradeCode)->aPlus[0];
    EXPECT_EQ(window.m_ulAfter->Text(), Format("+{0:n0}", nNext));
}

TEST_F(ItemUpgradeTest, FillsTheGaugeUpToWhatTheServerSays) {
    int nStones = stones->m_Data.nCount;
    Choose(stones, 3);
    EXPECT_EQ(Try(), "");
    ITEM_UPGRADE_RES_S_TO_C recv = Answer();
    EXPECT_GT(recv.Upgrade.byUpgrade, 2);
    Come(recv);
    // The sabre has its new level and experience as soon as the answer arrives, although the
    // window still shows the old name.
    EXPECT_EQ(State(sabre->m_Data), State(recv.Upgrade));
    EXPECT_EQ(stones->m_Data.nCount, nStones - 3);
    EXPECT_TRUE(DB::IsNew(std::to_string(stones->m_Data.Serial)));
    const CpUI_ItemUpgrade& window = *CpUI_ItemUpgrade::m_This;
    AdvanceFor(0.2f);
    EXPECT_EQ(window.m_ulName->Text(), sabre->m_Tbl->aName[CurLanguage]) << "not yet";
    // The block over the window lasts as long as the gauge moves; the name gets its new level by
    // the time it goes.
    EXPECT_TRUE(AdvanceUntil([&] { return !window.m_MsgBlock->IsActive(); }));
    EXPECT_TRUE(window.m_ulName->Text().ends_with(fmt::format("+{}", recv.Upgrade.byUpgrade)));
    EXPECT_EQ(ItemUpgrade::Target(), sabre); // for more
    ItemUpgrade::Show(false);
    EXPECT_EQ(sabre->m_Data.nCount, 1);
}

// Whatever the player does meanwhile.
TEST_F(ItemUpgradeTest, IsAsTheServerSaysInAnyCase) {
    void (*meanwhile[])() = {
        [] {},
        [] { ItemUpgrade::Show(false); },
        [] { ItemUpgrade::Begin(Owned("RingA0002")); },
        [] { ItemUpgrade::ClickItemSlot(1); },
    };
    // Each action falls between the request and its answer: nothing, closing the window, another
    // target, or a material taken out. The sabre keeps its gains from round to round, and the
    // stones have to last for two pieces in each.
    for (auto act : meanwhile) {
        ItemUpgrade::Begin(sabre);
        int nStones = stones->m_Data.nCount;
        Choose(stones, 2);
        EXPECT_EQ(Try(), "");
        act();
        ITEM_UPGRADE_RES_S_TO_C recv = Answer();
        Come(recv);
        AdvanceFor(0.5f);
        ItemUpgrade::Show(false); // in the middle of it
        EXPECT_EQ(State(sabre->m_Data), State(recv.Upgrade));
        EXPECT_EQ(sabre->m_Data.nCount, 1);
        EXPECT_EQ(stones->m_Data.nCount, nStones - 2);
        // The ring was the target in one round, yet the answer belongs to the sabre.
        EXPECT_EQ(Owned("RingA0002")->m_Data.nCount, 1);
        EXPECT_EQ(User::data.nMoney, recv.nMoney);
    }
}
