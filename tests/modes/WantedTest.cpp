/*
 * Opens the board of wanted posters at a chosen hour and checks whom it shows, whom it lets the
 * player hunt and what new entries cost. Open sends the server's time and PressPoster presses a
 * poster by its place. Later the clock is moved with User::SetServerTime, without a new board from
 * the server, and the requests that went out are read from server.
 */
#include "battle/Stage.h"
#include "modes/CpUI_Wanted.h"
#include "modes/WantedSys.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Friend.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "ui/Connecting.h"
#include "ui/commands/Commands.h"

namespace {

constexpr int Hour = 3600, Day = 24 * Hour;
// Division and multiplication cut the time to a whole UTC day. One more day and nine hours back
// give midnight at UTC+9.
constexpr std::int64_t Wednesday =
    1'700'000'000 / Day * Day + Day - 9 * Hour; // midnight by the server's clock

class WantedTest : public AnsweredTest {
protected:
    // The board at some hour.
    static CpUI_Wanted& Open(double hour) {
        ComeAwaited(WANTEDINFO_RES_S_TO_C{.tTime = I64(Wednesday + static_cast<std::int64_t>(hour * Hour))});
        Playing::AdvanceFor(0.5f); // the waiting indicator fades
        return *CpUI_Wanted::m_This;
    }
    static int Posters() {
        return static_cast<int>(std::ranges::count_if(
            CpUI_Wanted::m_This->m_aItem, [](const auto& poster) { return poster->Owner().IsActive(); }));
    }
    static void PressPoster(int nPlace) {
        Press(eCmd::WT_EnterWanted, CpUI_Wanted::m_This->m_CpUIList->GetListIdx(nPlace));
    }
};

}

TEST_F(WantedTest, SomeAreOnlySeenInTheEvening) {
    // The evening runs from 19 to 23, both included: 18.99 is 36 seconds too early, and 23.02 is
    // 72 too late.
    for (auto [hour, nCount] : {std::pair(18.99, 2), {19.0, 3}, {23.0, 3}, {23.02, 2}}) {
        Open(hour);
        EXPECT_EQ(Posters(), nCount) << hour;
    }
}

TEST_F(WantedTest, NewDayBringsItsPostersToTheOpenBoard) {
    Open(12);
    auto* today = WantedSys::m_WantedList;
    User::SetServerTime(User::ServerTime() + Day);
    WantedSys::UpdateUI();
    EXPECT_NE(WantedSys::m_WantedList, today);
}

TEST_F(WantedTest, HuntingAsksTheServersTime) {
    User::data.byWantedCnt = 1;
    Open(22.99);
    PressPoster(2);
    EXPECT_EQ(server.Expect<EXPLORER_INFO_REQ_C_TO_S>().wStageIdx, 612);
    EXPECT_EQ(Stage::m_Stage->code, "Wanted011");
    // Takes away the waiting for a reply that isn't given here, so that the second press can get
    // through.
    Connecting::Show(false, 0, true);
    User::SetServerTime(User::ServerTime() + Hour);
    PressPoster(2);
    EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_88"));
}

TEST_F(WantedTest, WhoeverIsGoneByTheStartIsNotHunted) {
    User::data.byWantedCnt = 1;
    for (auto [nPoster, nHours] : {std::pair(2, 1), {0, 2}}) { // his hours are over, or his day
        Open(22.99);
        PressPoster(nPoster);
        Connecting::Show(false, 0, true);
        // Empties out the requests of the press, so that whatever is found after EnterWanted must
        // have come from it.
        server.TakeRest();
        User::SetServerTime(User::ServerTime() + nHours * Hour);
        WantedSys::EnterWanted();
        EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_88"));
        EXPECT_TRUE(server.TakeRest().empty());
    }
}

TEST_F(WantedTest, NewEntriesCostMoreEachTime) {
    User::data.nVipGrade = 3; // one more a day
    User::data.byWantedCnt = 0;
    User::data.byWantedResetCnt = 1;
    User::SetMoney(eMoneyType::Gem, 200);
    CpUI_Wanted& window = Open(12);
    EXPECT_EQ(window.m_ulWantedCount->Text(), "[ff0000]Entries 0/3");
    PressPoster(0);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "No entries left today.\nGet new ones for 200 gems?");
    SayYes();
    server.Expect<WANTED_COUNT_RESET_REQ_C_TO_S>();
    MsgBox::Close(true);
    // The reply leaves 0 gems, so the next asking has to end on the phone, without a request.
    Come(WANTED_COUNT_RESET_RES_S_TO_C{.byWantedCnt = U8(3), .byWantedResetCnt = U8(2), .nGem = I32(0)});
    EXPECT_EQ(window.m_ulWantedCount->Text(), "[ffffff]Entries 3/3");
    Cmd_WT_InitRemainCnt();
    EXPECT_EQ(Told(), "Not enough gems. Quests, victories and the store bring more.");
    EXPECT_TRUE(server.TakeRest().empty());
}
