/*
 * Plays whole rounds over and over: make room, fight a stage, change the party. The short test
 * sees that a second round works after the first, the long one that memory stops growing. A round
 * begins and ends in the lobby, so the next can follow without preparation. Room is made first
 * because rewards need free places for items, cards and heroes.
 */
#include "inventory/CpUI_InvenItem.h"
#include "inventory/InvenItem.h"
#include "party/CpUI_Party.h"
#include "practice/StageTrip.h"
#include "practice/answers/Player.h"
#include "tour/Battle.h"
#include "world/CpUI_WorldMap.h"

#if defined(__SANITIZE_ADDRESS__)
extern "C" std::size_t __sanitizer_get_current_allocated_bytes();
static std::size_t MemoryInUse() { return __sanitizer_get_current_allocated_bytes(); }
#else
#include <malloc.h>
// Bytes handed out by malloc and not yet freed, so memory that the allocator merely keeps back
// doesn't count as growth.
static std::size_t MemoryInUse() { return mallinfo2().uordblks; }
#endif

namespace {

// Somebody plays on and on: from the town to the map, into a battle, home with the reward, and to his party.
// He sells what he has no room for.
class LongPlayTest : public StageTripTest {
protected:
    // Nobody waits for his stamina here.
    static void ServeTheTireless() {
        // Runs on every request to set out, which keeps the stamina at 200 however many battles
        // there are. The object has to live as long as Serve runs.
        Answers refreshing{[](const START_EXPLORE_REQ_C_TO_S&) { player->data.nSp = 200; }};
        Serve();
    }

    // Where he has won before: a defeat would keep him from the next stage.
    void Fight(int nStage) {
        Cmd_ToArea("AreaN0000", int(CpUI_WorldMap::eUISubState::Area));
        ASSERT_TRUE(ArriveAt(eUI::World));
        // While a full reward waits, the first press on the stage collects it. The stage has to be
        // pressed again to be entered.
        if (User::CurArea->aStage[nStage]->HasMaxReward()) {
            Press(eCmd::EnterMission, nStage);
            Press(eCmd::CloseReward);
        }
        Press(eCmd::EnterMission, nStage);
        Press(eCmd::AM_ClickMission);
        ASSERT_TRUE(PlayUntil([] { return CpUI_Party::UIState == CpUI_Party::eState::SelectFriend; }));
        Press(eCmd::PT_EnterBattle);
        // CNT stands for no result yet, so any other value ends the wait, a defeat included. The
        // next line then insists on a victory.
        ASSERT_TRUE(PlayUntil([] { return RewardSys::m_eType != RewardSys::eType::CNT; }));
        ASSERT_EQ(RewardSys::m_eType, RewardSys::eType::Win);
        AdvanceFor(4);
        Press(eCmd::SC_ButtonCombine, 2);
        ASSERT_TRUE(ArriveAt(eUI::Lobby));
    }
    void ChangeParty(int nParty) {
        Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
        Press(eCmd::SelectParty, nParty);
        Press(eCmd::PT_EditParty);
        Press(eCmd::ClickPartyMember, 1);
        Press(eCmd::PT_AutoParty);
        Press(eCmd::PT_ApplyEditParty);
        Cmd_ToLobby();
        ASSERT_TRUE(ArriveAt(eUI::Lobby));
    }
    // The free places are counted before the first button and must become more, since selling
    // takes effect when the answer has come. The same function is used for both counts.
    void Sell(std::initializer_list<eCmd> buttons, int (*free)()) {
        int nFree = free();
        for (eCmd button : buttons) Press(button);
        ASSERT_TRUE(AdvanceUntil([&] { return free() > nFree; }));
        Cmd_ToLobby();
        ASSERT_TRUE(ArriveAt(eUI::Lobby));
    }
    void MakeRoom() {
        // Selling starts with fewer than 5 free places of a kind: 4 sells, 5 does not. Each kind
        // is looked at separately.
        constexpr int Enough = 5;
        if (User::GetEmptyItemSlotCnt() < Enough) {
            Cmd_OpenInven_Item(int(InvenItem::eUISubState::Sell_Item));
            Sell({eCmd::II_SelectItem, eCmd::II_SellItem, eCmd::II_SellItem}, User::GetEmptyItemSlotCnt);
        }
        if (User::GetEmptySlotCnt() < Enough) {
            Cmd_OpenInven_Item(int(InvenItem::eUISubState::Sell_Card));
            // Cards are picked one by one, places 0 to 4, so at least that many must be owned when
            // their room runs short.
            for (int nCard = 0; nCard < Enough; ++nCard)
                Press(eCmd::II_ClickCardSlot, CpUI_InvenItem::m_This->m_CpUIList_Card->GetListIdx(nCard));
            Sell({eCmd::II_SellItem, eCmd::II_SellItem}, User::GetEmptySlotCnt);
        }
        if (User::GetEmptyUnitSlotCnt() < Enough) {
            Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
            Sell({eCmd::PT_StartSellUnit, eCmd::PT_SelectSlime, eCmd::PT_SellUnit, eCmd::PT_SellUnit},
                 User::GetEmptyUnitSlotCnt);
        }
    }
    void PlayRound() {
        // An ASSERT that fails inside a helper leaves just that helper. The wrapper passes the
        // failure on, so the round doesn't go on from a wrong screen.
        ASSERT_NO_FATAL_FAILURE(MakeRoom());
        // Stages and parties take turns: rounds 0, 1, 2 and 3 use numbers 0, 1, 2 and 0. The count
        // rises after a complete round.
        ASSERT_NO_FATAL_FAILURE(Fight(m_nRound % 3));
        ASSERT_NO_FATAL_FAILURE(ChangeParty(m_nRound % 3));
        ++m_nRound;
    }

    int m_nRound = 0;
};

}

TEST_F(LongPlayTest, GoesOnAfterEachReward) {
    Program server(ServeTheTireless);
    Start(Way::NewPlayer);
    // Two rounds are the least that show a battle following on a reward. PlayRound's own failure
    // ends the loop here.
    for (int i = 0; i < 2 && !HasFatalFailure(); ++i) PlayRound();
}

// tests --gtest_also_run_disabled_tests --gtest_filter=*ForAnHour
TEST_F(LongPlayTest, DISABLED_MemoryStaysLevelForAnHour) {
    constexpr float Minute = 60, Settled = 10 * Minute, Hour = 60 * Minute;
    Program server(ServeTheTireless);
    Start(Way::NewPlayer);
    m_fFrame = 1.0f / 16;
    std::size_t nSettled = 0;
    // The time is read again after each round, so inside the loop it is the time at which the
    // round began. The last one may end after the hour.
    for (float fBegin = Clock::RealTime(), fTime = 0; fTime < Hour; fTime = Clock::RealTime() - fBegin) {
        ASSERT_NO_FATAL_FAILURE(PlayRound());
        std::size_t nNow = MemoryInUse();
        fmt::print("{:5.1f} minutes, {} battles, {:.2f} MB\n", fTime / Minute, m_nRound, double(nNow) / 1e6);
        std::fflush(stdout);
        // Keeps the highest value among rounds begun in the first ten minutes, when things are
        // still being loaded for the first time. Later rounds are printed but don't raise the bar.
        if (fTime < Settled) nSettled = std::max(nSettled, nNow);
    }
    // 20 << 20 is 20,971,520 bytes, or 20.97 in the millions that the line above prints. With a
    // peak of 300 MB the end must stay below about 321.
    constexpr std::size_t SeenLater = 20 << 20; // other alphabets, and what only a stage's last level reveals
    EXPECT_LT(MemoryInUse(), nSettled + SeenLater);
}
