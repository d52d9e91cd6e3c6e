/*
 * Checks the attendance boards: which of them follow each other, which the lobby's menu offers,
 * how they are closed and when a new day opens them. The tests write the counts straight into
 * User::m_Attendance and then look at which parts of the windows are active. The boards go by
 * numbers, with 0 for the normal one.
 */
#include "account/TollavenBannerManager.h"
#include "battle/RewardSys.h"
#include "core/Game.h"
#include "data/ControlTbl.h"
#include "help/CpUI_HelpMsgBox.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "support/PlayerWindowTest.h"
#include "ui/commands/Commands.h"

using AttendanceTest = PlayerWindowTest;

TEST_F(AttendanceTest, BoardsThatStillRunFollowEachOther) {
    std::string strDays = "nIdx\tnRewardValue\n";
    for (int nDay = 1; nDay <= 52; ++nDay) strDays += fmt::format("{}\t1\n", nDay);
    LoadTable("AttendanceData", strDays);
    // The boards come as 3, 2 and 0. The count of 9 for new players brings up none.
    User::m_Attendance = {.byAttendanceState = U8(1),
                          .byAttendanceCnt = U8(28),
                          .byNewAttendanceCnt = U8(9),
                          .byComeBackAttendanceCnt = U8(5),
                          .byEventAttendanceCnt = U8(3)};
    CpUI_Lobby::m_bAttendance = true;
    // Reads the number of the open board off the window: the normal one has a root of its own, and
    // the final reward tells 3 from 2.
    auto shown = [] {
        const CpUI_Attendance& window = *CpUI_Attendance::m_This;
        return window.m_Normal.m_goRoot->IsActive() ? 0 : window.m_finalreward->Owner().IsActive() ? 3 : 2;
    };
    CpUI_Attendance::ShowNextAttendance();
    EXPECT_EQ(shown(), 3);
    // Closing a board by its number opens the one that follows it.
    CpUI_Attendance::Show(false, 3);
    EXPECT_EQ(shown(), 2);
    CpUI_Attendance::Show(false, 2);
    ASSERT_EQ(shown(), 0);
    // Slot 27 belongs to the 28th day, as the slots count from 0 and byAttendanceCnt is 28.
    EXPECT_FALSE(
        CpUI_Attendance::m_This->m_Normal.m_aSlot[27]->m_Mask->IsActiveSelf()); // it is being stamped
    EXPECT_TRUE(CpUI_Attendance::m_This->m_Normal.m_EffectToday->IsActiveSelf());
    CpUI_Attendance::Show(false, 0);
    EXPECT_FALSE(CpUI_Attendance::m_This);
    EXPECT_FALSE(CpUI_Lobby::m_bAttendance);

    // Today has been marked.
    CpUI_Attendance::ShowNextAttendance();
    // The round above has cleared m_bAttendance, so the same board opens without the effect.
    EXPECT_FALSE(CpUI_Attendance::m_This->m_Normal.m_EffectToday->IsActiveSelf());
}

TEST_F(AttendanceTest, OnlyBoardsThatRunAreOffered) {
    constexpr int New = 0, ComeBack = 1, Event = 2;
    UIMgr::Show(eUI::Lobby);
    User::m_Attendance = {.byNewAttendanceCnt = U8(1), .byEventAttendanceCnt = U8(3)};
    CpUI_LobbyPopupMenu::Show(true);
    const auto& ways = CpUI_LobbyPopupMenu::m_This->m_aBoard;
    EXPECT_TRUE(ways[New]->IsActiveSelf());
    EXPECT_FALSE(ways[ComeBack]->IsActiveSelf()) << "he has never been away";
    EXPECT_TRUE(ways[Event]->IsActiveSelf());
    // The hidden entry keeps no place: the event's moves up to the left of it.
    EXPECT_LT(ways[Event]->Position().x, ways[ComeBack]->Position().x) << "a gap";

    // 7 is the last count at which the sign is shown, and 8 the first without it.
    for (int nCnt : {1, 7, 8}) {
        User::m_Attendance.byEventAttendanceCnt = nCnt;
        CpUI_LobbyPopupMenu::Show(true);
        EXPECT_EQ(CpUI_LobbyPopupMenu::m_This->m_goEventAt->IsActiveSelf(), nCnt < 8) << nCnt;
    }
}

TEST_F(AttendanceTest, WhoHasNeverComeSeesWhatIsToCome) {
    // With every count at 0 the board still opens when it is asked for, and its button closes it.
    User::m_Attendance = {};
    CpUI_Attendance::Show(true, 0);
    AdvanceFor(0.5f);
    Press(eCmd::AC_CloseAttendance);
    EXPECT_FALSE(CpUI_Attendance::m_This);
}

TEST_F(AttendanceTest, BackClosesTheBoardBeforeTheNewsBelowIt) {
    ControlTbl::nBannerCnt = 1;
    UIMgr::Show(eUI::Lobby);
    TollavenBannerManager::Show(true);
    CpUI_Attendance::Show(true, 0);
    CpUI_HelpMsgBox::Show(true);
    List<std::array<bool, 3>> seen;
    for (int i = 0; i < 3; ++i) {
        Cmd_Return();
        // Notes after each step back which windows are left. One goes at a time, the topmost
        // first, and the empty braces at the end of the expected list stand for three times false.
        seen.push_back(
            {CpUI_HelpMsgBox::IsShow(), CpUI_Attendance::IsShow(), TollavenBannerManager::IsShow()});
    }
    EXPECT_EQ(seen, (List<std::array<bool, 3>>{{false, true, true}, {false, false, true}, {}}));
}

TEST_F(AttendanceTest, NewDayBeginsWhenThePlayerHasSeenWhatHeWon) {
    Game::m_Lasting = UIMgr::Instance();
    User::m_NetState = eNetState::UserInfoRecvComplete;
    User::m_Attendance = {.byAttendanceState = U8(1), .byAttendanceCnt = U8(2)};
    UIMgr::Show(eUI::Lobby);
    RewardSys::Begin(RewardSys::eType::Reward);
    // The day is begun only once. It waits while the reward is shown and opens the board after
    // End, without another call.
    CpUI_Attendance::BeginDay();
    AdvanceFor(1);
    EXPECT_FALSE(CpUI_Attendance::IsShow());
    RewardSys::End();
    AdvanceFor(1);
    EXPECT_TRUE(CpUI_Attendance::IsShow());
}
