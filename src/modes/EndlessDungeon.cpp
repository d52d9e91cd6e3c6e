/*
 * Runs what surrounds the endless dungeon: its window, the two rankings, the daily reward and the
 * object in the level. Show opens a page and, if it is a ranking, asks the server for it; the
 * reply is turned into a list, stored by Take and drawn from there. The reward goes the same way,
 * with a request that is checked first and a reply that updates the player's data before the
 * windows are redrawn.
 */
#include "modes/EndlessDungeon.h"

#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/stage/Speed.h"
#include "core/debug/CpDebug.h"
#include "lobby/UserProfile.h"
#include "net/Net.h"
#include "net/protocol/User.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_BattleInfo.h"
#include "world/RankingTimes.h"

namespace {

using eUIState = CpUI_Area_EndlessDungeon::eUIState;

// Set by CreateEndlessDungeonObject when the level has its object, and used by ActiveObject, which
// only logs while it is empty.
Ref<CpSceneObject> m_Object;

// The server leaves the player out of his friends' ranking, which is about today.
ENDLESS_DUNGEON_RANK_DATA OwnEntry() {
    // The record is today's floor and time, to match what the friends' entries are about.
    const ENDLESS_DUNGEON_DATA& own = User::EndlessDungeon;
    return {.szUserName = User::data.chName,
            .byLevel = User::data.byLevel,
            .nRanking = own.nRanking,
            .nTime = own.nToday_Record_Time,
            .nFloor = own.nToday_Record_Floor,
            .nJoinNum = own.nJoinNum,
            .byKingdom = User::data.byKingdom,
            .byArenaClass = User::BattleArenaData.byArenaClass,
            .LeaderUnitData = OwnLeader(eParty::Normal)};
}

void Take(eUIState ranking, List<ENDLESS_DUNGEON_RANK_DATA> list) {
    // The page's value serves as the index into an array of two, so Rank_Friend and Rank_Total
    // have to be 0 and 1. The list is stored before the redraw, which is told only the page.
    EndlessDungeon::EndlessDungeonRankList[static_cast<int>(ranking)] = std::move(list);
    CpUI_Area_EndlessDungeon::UpdateUI_CpUIList(ranking);
}

}

void EndlessDungeon::Show(bool bShow, int nState, bool bDestroyImmediately) {
    auto state = static_cast<eUIState>(nState);
    CpUI_Area_EndlessDungeon::Show(bShow, state, bDestroyImmediately);
    if (!bShow) return;
    Stage::ReadDoubleSpeed(eStageType::EndlessDungeon);
    // The other pages need nothing from the server, so no request goes out for them.
    if (state != eUIState::Rank_Friend && state != eUIState::Rank_Total) return;
    constexpr int All = 0, Friends = 1;
    ENDLESS_DUNGEON_RANK_INFO_REQ_C_TO_S req;
    req.byRankType = state == eUIState::Rank_Total ? All : Friends;
    Net::Send(req);
}

void EndlessDungeon::RecvTotalEndlessDungeonRankInfoRes(
    const TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv) {
    List<ENDLESS_DUNGEON_RANK_DATA> list;
    // An entry with ranking 0 holds no player and is dropped.
    std::ranges::copy_if(recv.aRankData, std::back_inserter(list),
                         [](auto& player) { return player.nRanking != 0; });
    Take(eUIState::Rank_Total, std::move(list));
}

void EndlessDungeon::RecvFriendEndlessDungeonRankInfoRes(
    const FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C& recv) {
    // The count comes from the server and is capped at the length of the array, so that the copy
    // can't run past its end: a count of 60 for 50 entries would copy 50.
    auto nCount = std::min<std::ptrdiff_t>(recv.wCnt, std::ssize(recv.aRankData));
    List<ENDLESS_DUNGEON_RANK_DATA> list(recv.aRankData.begin(), recv.aRankData.begin() + nCount);
    // The player has to be in the list before it is numbered, or he would have no place among his
    // friends.
    list.push_back(OwnEntry());
    NumberAmongFriends(list);
    Take(eUIState::Rank_Friend, std::move(list));
}

void EndlessDungeon::SendVisitUserReq(int nIdx) {
    // Null when the row has no player; then nothing is sent.
    const ENDLESS_DUNGEON_RANK_DATA* player = CpUI_Area_EndlessDungeon::GetPlayerAt(nIdx);
    if (player) UserProfile::SendVisitUserReq(ToText(player->szUserName));
}

// The reward

void EndlessDungeon::SendReceiveEndlessDungeonRewardReq() {
    // Both refusals come before the request, and the one about the counting goes first: if both
    // apply, the player reads only that one.
    if (RankingTimes::IsCounting(RankingTimes::ePeriod::Day)) return MsgBox::Mention(KW::Get("STR_CHECK000"));
    if (User::GetEmptyItemSlotCnt() == 0) return MsgBox::Mention(KW::Get("STR_MSG_ERRUNEQUIP"));
    Net::SendOnce(RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S());
}

void EndlessDungeon::RecvReceiveEndlessDungeonRewardRes(
    const RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C& recv) {
    RewardSys::Take(recv.aGacha);
    // Cleared before UpdateUI_RewardInfo, so that the redraw finds the reward already taken.
    User::EndlessDungeon.byRewardState = 0;
    CpUI_Area_EndlessDungeon::UpdateUI_RewardInfo();
    CpUI_BattleInfo::UpdateUI();
}

// In the level

void EndlessDungeon::CreateEndlessDungeonObject(const Ref<CpSceneObject>& object) { m_Object = object; }
void EndlessDungeon::ActiveObject(eObjectAniType eType) {
    if (!m_Object) return CpDebug::Log("[BUG] (CreateEndlessDungeonObject)");
    m_Object->Action(eType);
}

void Cmd_ED_OpenEndlessDungeonInfo(int nState) {
    if (Stage::TellIfClosed(eStageType::EndlessDungeon)) return;
    User::bAutoReplay = false;
    UIMgr::Show(eUI::EndlessDungeon, nState);
}
void Cmd_ED_ReceiveReward() { EndlessDungeon::SendReceiveEndlessDungeonRewardReq(); }
