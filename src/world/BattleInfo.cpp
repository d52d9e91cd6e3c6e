/*
 * Asks the server for the ranking of the page that is opened, and turns three kinds of replies
 * into lists of one type. Each reply is filtered or completed, stored in RankList under the page
 * that it belongs to, and then shown. Friends' rankings get the player's own entry added before
 * they are put in order. The commands at the end open the window, start a raid or visit a player
 * from a list.
 */
#include "world/BattleInfo.h"

#include "battle/Stage.h"
#include "lobby/UserProfile.h"
#include "modes/EndlessDungeon.h"
#include "net/Net.h"
#include "net/protocol/User.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using eUIState = CpUI_BattleInfo::eUIState;

// What the server calls the rankings.
struct Ranking {
    eUIState state;
    bool bKingdomWar;
    int byRankType;
};
// The numbers are unique only within one kind of request: 3 stands both for a raid's ranking and
// for one of the kingdoms' war, so bKingdomWar must choose the message.
constexpr Ranking rankings[] = {
    {eUIState::Raid_Rank_Friend, false, 0},      {eUIState::Raid_Rank_Total, false, 1},
    {eUIState::Real_Raid_Rank_Friend, false, 2}, {eUIState::Real_Raid_Rank_Total, false, 3},
    {eUIState::Guild_Raid_Member, true, 3},      {eUIState::KingdomWar_Rank_Total, true, 4},
};

void Ask(eUIState state) {
    auto ranking = std::ranges::find(rankings, state, &Ranking::state);
    // Pages without a ranking ask for nothing.
    if (ranking == std::end(rankings)) return;
    if (ranking->bKingdomWar) {
        KINGDOM_WAR_RANK_INFO_REQ_C_TO_S req;
        req.byRankType = ranking->byRankType;
        return Net::Send(req);
    }
    RAID_RANK_INFO_REQ_C_TO_S req;
    req.byRankType = ranking->byRankType;
    Net::Send(req);
}

// The server leaves the player out of his friends' rankings. In the kingdoms' war he has no place yet.
RAID_RANK_DATA OwnEntry(int nRaid) {
    RAID_RANK_DATA own;
    own.szUserName = User::data.chName;
    own.byLevel = User::data.byLevel;
    own.byKingdom = User::data.byKingdom;
    own.byArenaClass = User::BattleArenaData.byArenaClass;
    // A negative nRaid stands for the kingdoms' war: the leader comes from the normal party, and
    // rank, score and number of joins keep their initial values.
    own.LeaderUnitData = OwnLeader(nRaid < 0 ? eParty::Normal : eParty::Raid);
    if (nRaid < 0) return own;
    const RAID_DATA& raid = User::aRaid[nRaid];
    own.nRanking = raid.nRanking;
    own.nScore = raid.nScore;
    own.nJoinNum = raid.nJoinNum;
    return own;
}

RAID_RANK_DATA ToRaidRank(const KINGDOM_WAR_RANK_DATA& player) {
    // The kingdom isn't filled in. Designated initializers must keep the order in which
    // RAID_RANK_DATA declares its fields.
    return {.szUserName = player.szUserName,
            .byLevel = player.byLevel,
            .nRanking = player.nRanking,
            .nScore = player.nScore,
            .nJoinNum = player.nJoinNum,
            .byArenaClass = player.byArenaClass,
            .LeaderUnitData = player.LeaderUnitData};
}

void Take(eUIState state, List<RAID_RANK_DATA> list) {
    // Filed under the page that the reply is for, not the one on view, as the player may have
    // turned the page meanwhile.
    BattleInfo::RankList[state] = std::move(list);
    CpUI_BattleInfo::UpdateUI_CpUIList(state);
}

}

void BattleInfo::Show(bool bShow, int nState, bool bDestroyImmediately) {
    auto state = static_cast<eUIState>(nState);
    // The window comes first, and its list is updated when the reply arrives.
    CpUI_BattleInfo::Show(bShow, state, bDestroyImmediately);
    if (bShow) Ask(state);
}

void BattleInfo::RecvTotalRaidRankInfoRes(const TOTAL_RAID_RANK_INFO_RES_S_TO_C& recv) {
    List<RAID_RANK_DATA> list;
    // Entries with rank 0 are left out.
    std::ranges::copy_if(recv.aRankData, std::back_inserter(list),
                         [](auto& player) { return player.nRanking != 0; });
    Take(recv.byRankType == 1 ? eUIState::Raid_Rank_Total : eUIState::Real_Raid_Rank_Total, std::move(list));
}

void BattleInfo::RecvFriendRaidRankInfoRes(const FRIEND_RAID_RANK_INFO_RES_S_TO_C& recv) {
    // The count from the server is limited to the array's length, so a wCnt that is too large
    // can't lead past its end.
    auto nCount = std::min<std::ptrdiff_t>(recv.wCnt, std::ssize(recv.aRankData));
    List<RAID_RANK_DATA> list(recv.aRankData.begin(), recv.aRankData.begin() + nCount);
    // Matches the table above: 0 is the friends' ranking of raid 0, and 2 that of raid 1.
    bool bRealTime = recv.byRankType != 0;
    list.push_back(OwnEntry(bRealTime ? 1 : 0));
    // Only after the own entry is in the list, so that the player is numbered along with his
    // friends.
    NumberAmongFriends(list);
    Take(bRealTime ? eUIState::Real_Raid_Rank_Friend : eUIState::Raid_Rank_Friend, std::move(list));
}

void BattleInfo::RecvKingdomWarRankInfoRes(const KINGDOM_WAR_RANK_INFO_RES_S_TO_C& recv) {
    bool bFriends = recv.byRankType == 3;
    List<RAID_RANK_DATA> list;
    // Players whose leader is unknown to the unit table are dropped.
    for (const KINGDOM_WAR_RANK_DATA& player : recv.aRankData)
        if (UnitTbl::GetData(player.LeaderUnitData.wIdx)) list.push_back(ToRaidRank(player));
    if (bFriends) {
        list.push_back(OwnEntry(-1));
        // The sort is stable: among equal ranks the server's order stays, and the player, who was
        // added last, comes after them.
        std::ranges::stable_sort(list, {}, [](auto& player) { return int(player.nRanking); });
    }
    Take(bFriends ? eUIState::Guild_Raid_Member : eUIState::KingdomWar_Rank_Total, std::move(list));
}

void BattleInfo::SendVisitUserReq(int nIdx) {
    int nRank = CpUI_BattleInfo::GetRankAt(nIdx);
    // Negative when there is no ranked player at that index; RankList must not be read with it.
    if (nRank < 0) return;
    UserProfile::SendVisitUserReq(ToText(RankList[CpUI_BattleInfo::m_UIState][nRank].szUserName));
}

void BattleInfo::OpenPartyRaid() {
    constexpr int RoomForRewards = 5;
    switch (CpUI_BattleInfo::RaidOf(CpUI_BattleInfo::m_UIState)) {
    case 0:
        if (User::data.byRaidCnt == 0) return MsgBox::Notice(KW::Get("STR_MSG_WANTED01"));
        return Party::OpenForBattleReady(static_cast<int>(CpUI_Party::eState::EnterRaid));
    case 1:
        // Five free places are still refused; it takes six.
        if (User::GetEmptyItemSlotCnt() <= RoomForRewards)
            return MsgBox::Notice(KW::Get("STR_MSG_ERRUNEQUIP"));
        return UIMgr::Show(eUI::RealTimeRaid);
    default: return MsgBox::Notice(KW::Get("STR_COMING_24_1"));
    }
}

void Cmd_OpenRaidInfo(int nState) {
    if (!Stage::TellIfClosed(eStageType::Raid)) UIMgr::Show(eUI::BattleInfo, nState);
}
void Cmd_RD_OpenPartyRaid() { BattleInfo::OpenPartyRaid(); }
void Cmd_VisitUser(int nIdx) {
    // Two windows share this command, and the one that is open decides whose list the index refers
    // to. In other windows nothing happens.
    if (UIMgr::CurUIState() == eUI::BattleInfo) BattleInfo::SendVisitUserReq(nIdx);
    if (UIMgr::CurUIState() == eUI::EndlessDungeon) EndlessDungeon::SendVisitUserReq(nIdx);
}
