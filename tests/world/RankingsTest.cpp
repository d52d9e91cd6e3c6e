/*
 * Checks the ranking pages of the raids and the kingdom war: how the lists are ordered, which
 * player a row leads to, and when and for which raid a reward is given. Answers of the server are
 * built by hand and handed in with Come, which fills BattleInfo::RankList for the page they belong
 * to. Requests that go the other way are read from m_Server. Much depends on the day of the week,
 * so the fixture sets the server's clock itself.
 */
#include "net/protocol/User.h"
#include "player/model/CPartyInfo.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"

namespace {

using eUIState = CpUI_BattleInfo::eUIState;

// The player is called Mira and it is Wednesday noon, unless a test sets another time.
class RankingsTest : public PlayerWindowTest {
protected:
    RankingsTest() {
        for (eParty type : {eParty::Normal, eParty::Raid}) User::aParty[type] = Shared<CPartyInfo>::Make();
        User::GameID = "Mira";
        User::data.chName = "Mira";
        m_Server.Connect(LINE::GAME);
        SetTime(2, 12, 0);
    }

    // 5 January 1970 was a Monday; days are counted from it.
    static void SetTime(int nDay, int nHour, int nMinute) {
        // Days and hours are meant nine hours ahead of the time that is handed over: day 2 at
        // 12:00 becomes 03:00 on the 7th.
        User::SetServerTime(SecondsAt({.day = 5 + nDay, .hour = nHour, .minute = nMinute}) - 9 * 3600);
    }
    // A page may ask for its list when it opens. Those requests are dropped here, so that a later
    // Expect finds only what the test itself has caused.
    void Open(eUIState state) {
        UIMgr::Show(eUI::BattleInfo, state);
        AdvanceFor(0.5f);
        m_Server.Rest();
    }
    static RAID_RANK_DATA_S Player(std::string_view strName, int nRanking) {
        return {.szUserName = Text<14>(strName), .nRanking = I32(nRanking)};
    }
    // Name and place are joined without a gap, so "Friend10" is Friend1 at place 0.
    static std::string Names(eUIState state) {
        std::string strNames;
        for (const RAID_RANK_DATA& player : BattleInfo::RankList[state])
            strNames += fmt::format("{}{} ", std::string(player.szUserName), player.nRanking);
        return strNames;
    }

    Peer m_Server;
};

}

TEST_F(RankingsTest, FriendsAreNumberedAmongThemselvesWithThePlayer) {
    // The places 3, 5, 7 among all players become 1, 2, 3 among friends, with the player's own 5
    // sorted in between. Place 0 means none yet and goes to the end instead of the front.
    FRIEND_RAID_RANK_INFO_RES_S_TO_C recv{.wCnt = U16(3)};
    recv.aRankData[0] = Player("Last", 7);
    recv.aRankData[1] = Player("New", 0);
    recv.aRankData[2] = Player("First", 3);
    User::aRaid[0].nRanking = 5;
    Come(recv);
    EXPECT_EQ(Names(eUIState::Raid_Rank_Friend), "First1 Mira2 Last3 New4 ");

    // In the real-time raid he has no place yet, and the server counts more friends than it sends.
    recv.byRankType = 2;
    // Far more than the packet holds, so reading has to stop at the end of the array and not at
    // this count.
    recv.wCnt = 1000;
    Come(recv);
    EXPECT_TRUE(Names(eUIState::Real_Raid_Rank_Friend).starts_with("First1 Last2 New3 "));
    const auto& friends = BattleInfo::RankList[eUIState::Real_Raid_Rank_Friend];
    EXPECT_EQ(friends.back().szUserName, "Mira");
    // Without a place he stands last, and his number is the length of the list.
    EXPECT_EQ(friends.back().nRanking, friends.size());
}

TEST_F(RankingsTest, KingdomsFriendsStandByTheirPlace) {
    KINGDOM_WAR_RANK_INFO_RES_S_TO_C recv{.byRankType = U8(3)};
    // Here the places stay as the server gave them and those without one come first, unlike in the
    // raid's list of friends.
    for (auto [i, nRanking] : {std::pair(0, 7), {1, 0}, {2, 3}}) {
        recv.aRankData[i].szUserName = Text<14>(fmt::format("Friend{}", i));
        recv.aRankData[i].nRanking = nRanking;
        recv.aRankData[i].LeaderUnitData.wIdx = Knight;
    }
    Come(recv);
    EXPECT_EQ(Names(eUIState::Guild_Raid_Member), "Friend10 Mira0 Friend23 Friend07 ");
}

TEST_F(RankingsTest, PlayerHasAFaceEvenWhenNobodyLeadsHisParty) {
    User::AddUnit(MakeUnit(Knight, 9), false);
    // No party has a leader, so the picture has to come from the hero who is named for the guild.
    // The answer below is empty, which leaves the player as the only one in the list.
    User::m_GuildInfo.m_nLeaderUnitSerial = 9;
    User::aRaid[0].nRanking = 5;
    Come(FRIEND_RAID_RANK_INFO_RES_S_TO_C());
    EXPECT_EQ(BattleInfo::RankList[eUIState::Raid_Rank_Friend].front().LeaderUnitData.wIdx, Knight);
}

TEST_F(RankingsTest, RowLeadsToThePlayerWhomItShows) {
    Open(eUIState::Raid_Rank_Total);
    TOTAL_RAID_RANK_INFO_RES_S_TO_C recv{.byRankType = U8(1)};
    for (int i = 0; i < 4; ++i) recv.aRankData[i] = Player(std::string(1, static_cast<char>('A' + i)), i + 1);
    Come(recv);
    // The list of another page, which comes late, doesn't matter.
    Come(TOTAL_RAID_RANK_INFO_RES_S_TO_C{.byRankType = U8(3)});

    int nVisited = 0;
    // Starts before the first row and runs past the last. A row without a player has a negative
    // rank; it is pressed all the same and must send nothing, which the empty Rest at the end
    // confirms.
    for (int nRow = -1; nRow < 12; ++nRow) {
        int nRank = CpUI_BattleInfo::GetRankAt(nRow);
        Cmd_VisitUser(nRow);
        if (nRank < 0) continue;
        ++nVisited;
        EXPECT_EQ(m_Server.Expect<VISIT_USER_REQ_C_TO_S>().szUserName, recv.aRankData[nRank].szUserName);
    }
    EXPECT_EQ(nVisited, 4);
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
}

TEST_F(RankingsTest, RewardsWaitUntilTheServerHasCounted) {
    // Day 0 is Monday, and all times are shortly after midnight. The raid counts through Monday
    // and until 00:30 on Tuesday, the real-time raid only until 00:30 on Monday.
    struct {
        eUIState state;
        int nDay, nMinute;
        bool bCounting;
    } cases[] = {
        {eUIState::Raid_Reward, 0, 29, true},       {eUIState::Raid_Reward, 1, 29, true},
        {eUIState::Raid_Reward, 1, 30, false},      {eUIState::Real_Raid_Reward, 0, 29, true},
        {eUIState::Real_Raid_Reward, 0, 30, false}, {eUIState::Real_Raid_Reward, 1, 29, false},
    };
    for (const auto& c : cases) {
        CpUI_BattleInfo::m_UIState = c.state;
        SetTime(c.nDay, 0, c.nMinute);
        AreaMap::SendReceiveRaidRewardReq();
        EXPECT_EQ(MsgBox::bShow(), c.bCounting) << c.nDay << " " << c.nMinute;
        if (!c.bCounting) {
            bool bRealTime = c.state == eUIState::Real_Raid_Reward;
            EXPECT_EQ(m_Server.Expect<RECEIVE_RAID_REWARD_REQ_C_TO_S>().byType, bRealTime ? 1 : 0);
            // Answers the request, so that it is no longer open when the next case asks. A refusal
            // leaves the rewards untouched.
            RECEIVE_RAID_REWARD_RES_S_TO_C refusal;
            refusal.nResult = 1;
            Come(refusal);
        }
        MsgBox::Close(true);
    }
}

TEST_F(RankingsTest, RewardBelongsToTheRaidThatWasAskedFor) {
    User::aRaid[0].byRewardState = User::aRaid[1].byRewardState = 1;
    Open(eUIState::Real_Raid_Rank_Total);
    Press(eCmd::ReceiveRaidReward);
    m_Server.Expect<RECEIVE_RAID_REWARD_REQ_C_TO_S>();
    // The player turns to the other page before the answer comes. The reward must still be booked
    // for the real-time raid, index 1, for which it was asked.
    Open(eUIState::Raid_Rank_Total);
    RECEIVE_RAID_REWARD_RES_S_TO_C recv;
    recv.aGacha[0] = {
        .byType = U8(eRewardType::Item), .wIdx = U16(Potion), .Serial = I64(5), .nOverlapedCnt = I32(1)};
    Come(recv);
    EXPECT_EQ(User::aRaid[0].byRewardState, 1);
    EXPECT_EQ(User::aRaid[1].byRewardState, 0);
    EXPECT_TRUE(User::GetItem(5));
}

TEST_F(RankingsTest, RankingsLastUntilMidnightOrUntilMonday) {
    using enum RankingTimes::ePeriod;
    // At 20:15 there are 3:45 hours left of the day. On Wednesday, day 2, four whole days follow
    // until Monday; on Sunday, day 6, none does, so the week ends together with the day.
    struct {
        RankingTimes::ePeriod period;
        int nDay;
        std::string_view strLeft;
    } cases[] = {
        {Day, 2, "03:45:00"}, {Week, 0, "6.03:45:00"}, {Week, 2, "4.03:45:00"}, {Week, 6, "03:45:00"}};
    for (const auto& c : cases) {
        SetTime(c.nDay, 20, 15);
        EXPECT_EQ(ToText(RankingTimes::UntilEnd(c.period)), c.strLeft) << c.nDay;
    }
    // The clock goes on by itself: 3:45 has become 3:44.
    AdvanceFor(60); // the server needn't say it again
    EXPECT_EQ(RankingTimes::UntilEnd(Day).minutes, 44);
}
