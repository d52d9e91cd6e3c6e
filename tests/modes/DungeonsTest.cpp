/*
 * Checks the floor browser shared by the labyrinth and the event dungeons, and the records,
 * rankings and daily reward of the endless dungeon. Helpers tap the browser and turn its labels
 * into one string, so a whole view can be compared at once. Server packets are either delivered
 * directly with Come or given as answers to a request the code has sent. Progress and records live
 * in User, so the cases set them before the window opens.
 */
#include "data/KW.h"
#include "modes/CpUI_FloorBrowser.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "player/User.h"
#include "support/AnsweredTest.h"

// The windows of the labyrinth, the event dungeons and the endless dungeon.

namespace {

class DungeonsTest : public AnsweredTest {
protected:
    static CpUI_FloorBrowser& Floors() {
        // The browser is looked up anew on each call and the last one found is taken, so the
        // helpers follow when another window is shown.
        return *UIMgr::UIClipping()->GetAllBelow<CpUI_FloorBrowser>().back();
    }
    // The numbers in view from left to right; those that he can enter are lit, the chosen one has a star.
    static std::string Numbers() {
        std::string strNumbers;
        for (const Ref<Label>& label :
             {Floors().m_ulPrevFloor, Floors().m_ulSelectFloor, Floors().m_ulNextFloor})
            if (label->Owner().IsActiveSelf())
                strNumbers += fmt::format("{}{}{} ", label->Text(), label->Tint().r > 0.9f ? "+" : "-",
                                          label == Floors().m_ulSelectFloor ? "*" : "");
        return strNumbers;
    }
    void Touch(const Ref<Object>& button) {
        Tap(button);
        // The browser gets time to settle before it is read or tapped again.
        AdvanceFor(0.6f);
    }
    void Choose(int nDungeon) {
        Touch(&Floors().m_aDungeonListItem[nDungeon]->m_usSelectBackGround->Owner());
    }
    void Go(std::string_view strWay) { Touch(Floors().Owner().FindBelow(strWay)); }

    static ENDLESS_DUNGEON_RANK_DATA_S Player(std::string_view strName, int nRanking) {
        return {.szUserName = Text<14>(strName), .nRanking = I32(nRanking)};
    }
};

}

TEST_F(DungeonsTest, FloorsOpenOneAfterTheOther) {
    // These are the floors cleared in each dungeon. The browser opens on the one after, but not
    // beyond the ninth: 0 gives 1, 9 stays at 9 and 3 gives 4.
    User::data.labyrinth_clear_data = {U16(0), U16(9), U16(3)};
    UIMgr::Show(eUI::Labyrinth);
    AdvanceFor(1);
    EXPECT_EQ(Numbers(), "1+* 2- ");
    Go("down"); // there is nothing below
    // A closed floor can be chosen to look at; only entering it is refused.
    Go("up");
    EXPECT_EQ(Numbers(), "1+ 2-* 3- ");
    Press(eCmd::PT_OpenLabyrinth);
    EXPECT_EQ(Told(), "You can't go there yet. Win what comes before it first.");

    Choose(1); // all of it is cleared
    EXPECT_EQ(Numbers(), "8+ 9+* ");
    EXPECT_TRUE(Floors().m_utClearMark->IsActiveSelf());
    Choose(2);
    EXPECT_EQ(Numbers(), "3+ 4+* 5- ");
    EXPECT_FALSE(Floors().m_utClearMark->IsActiveSelf());
    Labyrinth::CheckNeedSendClearData(); // he has won here
    // The chosen floor 4 is above the 3 on record, so the new count is sent. On the second call
    // the record already says 4 and nothing goes out.
    EXPECT_EQ(server.Expect<LABYRINTH_DUNGEON_DATA_C_TO_S>().nDungeonClearData[2], 4);
    Labyrinth::CheckNeedSendClearData(); // and once more
    EXPECT_EQ(server.Rest(), List<std::string>());

    User::data.byEventDungeon = {};
    UIMgr::Show(eUI::EventDungeon);
    AdvanceFor(1);
    EXPECT_EQ(Numbers(), "1+* 2- ");
}

TEST_F(DungeonsTest, EmptyLabyrinthHasNoFloorToEnter) {
    // Without stages there is no floor to look up, so entering has to end in the usual refusal.
    Labyrinth::m_aArea[0]->aStage.clear();
    UIMgr::Show(eUI::Labyrinth);
    AdvanceFor(1);
    EXPECT_EQ(Numbers(), "");
    Press(eCmd::PT_OpenLabyrinth);
    EXPECT_EQ(Told(), "You can't go there yet. Win what comes before it first.");
}

TEST_F(DungeonsTest, FriendsAndThePlayerAreRankedAmongThemselves) {
    FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C recv{.wCnt = U16(1000)}; // more than it sends
    recv.aRankData[0] = Player("Last", 3);
    recv.aRankData[1] = Player("First", 1);
    // A ranking of 0 means unranked, which puts the player behind his friends. They are numbered
    // anew among themselves, so the one sent as third becomes second.
    User::EndlessDungeon.nRanking = 0;
    Come(recv);
    auto& friends = EndlessDungeon::EndlessDungeonRankList[0];
    EXPECT_EQ(friends[0].szUserName, "First");
    EXPECT_EQ(friends[1].nRanking, 2);
    EXPECT_EQ(friends.back().szUserName, User::data.chName);

    TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C all;
    // Slot 0 is left blank and must not become a row. The player isn't added to this list, so one
    // entry remains.
    all.aRankData[1] = Player("First", 1);
    Come(all);
    EXPECT_EQ(EndlessDungeon::EndlessDungeonRankList[1].size(), 1);
}

TEST_F(DungeonsTest, RecordsReadAsStairsAndClocks) {
    // Five floors make a stair: floor 10 is 2-5 and floor 7 is 2-2. The time is in milliseconds,
    // 61 minutes and 5.25 seconds; the player's own record drops the full hour and shows 01, while
    // the ranking shows 61.
    User::EndlessDungeon = {
        .nTotal_Record_Floor = I32(10), .nTotal_Record_Time = I64(3'665'250), .nToday_Record_Floor = I32(0)};
    UIMgr::Show(eUI::EndlessDungeon, 1);
    TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C recv;
    recv.aRankData[0] = Player("Halvard", 4);
    recv.aRankData[0].nTime = 3'665'250;
    recv.aRankData[0].nFloor = 7;
    recv.aRankData[1] = Player("Oswin", 5);
    Come(recv);
    CpUI_Area_EndlessDungeon& window = *CpUI_Area_EndlessDungeon::m_This;
    EXPECT_EQ(window.m_Label_MyInfo_Best_Record_Floor->Text(), "2-5");
    EXPECT_EQ(window.m_Label_MyInfo_Best_Record_Time->Text(), "01' 05\" 25");
    EXPECT_EQ(window.m_Label_MyInfo_Today_Record_Floor->Text(), "1-0");
    auto rowOf = [&](int nPlayer) -> const CpUI_Area_Endless_Rank_Item& {
        // Rows lie in list order, which needn't be the order of the players, so the index is
        // converted.
        return *window.m_aItem_Rank_List[window.m_CpUIList->GetListIdx(nPlayer)];
    };
    const CpUI_Area_Endless_Rank_Item& row = rowOf(0);
    // No floor at all reads "0-0" in the ranking, but "1-0" in the player's own record.
    EXPECT_EQ(rowOf(1).m_UserFloor->Text(), "0-0");
    EXPECT_EQ(row.m_UserFloor->Text(), "2-2");
    EXPECT_EQ(row.m_UserTime->Text(), "61' 05\" 25");
    EXPECT_EQ(row.m_UserRank->Text(), "4");
}

TEST_F(DungeonsTest, RewardOfTheDayIsClaimedOnce) {
    // That is 15:30, or 55,800 seconds, which is 00:30 nine hours further east.
    constexpr int HalfPastMidnight = 15 * 3600 + 1800; // by the server's clock
    User::EndlessDungeon.byRewardState = 1;
    UIMgr::Show(eUI::EndlessDungeon, 2);
    AdvanceFor(1);
    // What the window asked for on opening is thrown away, so that the check below sees only a
    // claim.
    server.TakeRest();
    User::SetServerTime(HalfPastMidnight - 60);
    Press(eCmd::ED_ReceiveReward);
    EXPECT_EQ(Told(), KW::Get("STR_CHECK000"));
    EXPECT_EQ(server.Rest(), List<std::string>());

    // The limit itself already counts as open; a minute earlier the press was answered without
    // asking the server.
    User::SetServerTime(HalfPastMidnight);
    int nGems = User::data.nGem;
    Press(eCmd::ED_ReceiveReward);
    Answer<RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S>();
    EXPECT_GT(User::data.nGem, nGems);
    EXPECT_EQ(User::EndlessDungeon.byRewardState, 0);
    // With the state at 0 the request still goes out when called directly, and it is the server's
    // answer that refuses it.
    EndlessDungeon::SendReceiveEndlessDungeonRewardReq();
    Answer<RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S>();
    EXPECT_EQ(Told(), "There is no reward left to collect.");
}
