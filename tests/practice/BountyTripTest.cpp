/*
 * Plays one bounty through the game's windows: the first entry of the list is opened, fought and
 * won, and the player returns to the list. The win must use up one entry and pay as many keepsakes
 * as the bounty's own description promises. Then the entries are set to zero, and gems must buy
 * them back.
 */
#include "data/tables/VipTbl.h"
#include "modes/CpUI_Wanted.h"
#include "modes/WantedSys.h"
#include "platform/base/ReadValue.h"
#include "practice/StageTrip.h"

// Bounties against the practice server, by touch alone.
using BountyTripTest = StageTripTest;

TEST_F(BountyTripTest, WhoeverIsCaughtPaysInKeepsakesAndNewEntriesCostGems) {
    Program server(Serve);
    Start(Way::NewPlayer);
    int nEntries = User::data.byWantedCnt;
    Cmd_ToWanted();
    ASSERT_TRUE(AdvanceUntil(CpUI_Wanted::IsShow));
    Press(eCmd::WT_EnterWanted, CpUI_Wanted::m_This->m_CpUIList->GetListIdx(0));
    // The stage's first item icon names the keepsake. Its count is read before the battle, as the
    // base for the comparison afterwards.
    int nKeepsakes = User::GetPieceCnt(ItemTbl::GetData(Stage::m_Stage->tbl->aItemIcon[0])->wIdx);
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(ArriveAt(Stage::eState::Battle));
    EXPECT_EQ(User::data.byWantedCnt, nEntries - 1);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    int nPromised = 0;
    // The expected reward is the number in the text the player reads, so text and payout have to
    // agree.
    ReadValue(WantedSys::m_WantedTbl->strDesc, nPromised);
    EXPECT_EQ(RewardSys::m_aReward[0].nOverlapedCnt, nPromised);
    EXPECT_EQ(User::GetPieceCnt(ItemTbl::GetData(Stage::m_Stage->tbl->aItemIcon[0])->wIdx),
              nKeepsakes + nPromised);
    Press(eCmd::ToWanted);
    ASSERT_TRUE(AdvanceUntil(CpUI_Wanted::IsShow));

    // He has used up all entries.
    User::data.byWantedCnt = 0;
    int nGem = User::data.nGem;
    Press(eCmd::WT_EnterWanted, CpUI_Wanted::m_This->m_CpUIList->GetListIdx(0));
    Press(eCmd::WT_InitRemainCnt);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem - 100; }));
    // A refill brings back the full allowance, which MostEntries works out for this kind of
    // contents.
    EXPECT_EQ(User::data.byWantedCnt, User::MostEntries(WantedSys::Entries, eVipContentsType::eVCT_Wanted));
}
