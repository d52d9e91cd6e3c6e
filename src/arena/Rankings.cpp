/*
 * Sends the requests for rankings, battles and single players, and turns the answers into shared
 * lists and windows. A list answer is filtered into its BattleArena list first, and its window
 * opens only if somebody still waits. A look at a player is a chain: his own data fill
 * m_BAUserInfo, then each equipment answer asks for the next party until the last one opens the
 * window. The chain holds together by the player's name, which every equipment answer has to
 * match.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "data/KW.h"
#include "lobby/NewAlram.h"
#include "lobby/UserProfile.h"
#include "net/Ask.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Rankings, the player's battles, and who the others in them are. The server's answers open the windows.

namespace {

using eUIState = CpUI_BattleArena_Rank::eUIState;

constexpr int PartiesWithEquipment = 3; // of somebody who is looked up

// Asks for one party at a time; the answer to it triggers the request for the next.
void AskForEquipment(const Text<14>& szName, int nParty) {
    ARENA_USER_ITEM_INFO_REQ_C_TO_S req;
    req.szUserName = szName;
    req.byPartyIdx = nParty;
    Net::AskNext(req);
}

}

namespace BattleArena {

void RecvBattleArenaRankListRes(const ARENA_RANK_LIST_RES_S_TO_C& recv) {
    m_aRankData.clear();
    // Keeps ranks from 1 up to the length of the received array. With 50 entries, ranks 0 and 51
    // would both be dropped.
    std::ranges::copy_if(recv.aRankData, std::back_inserter(m_aRankData), [&](auto& player) {
        return player.nRank >= 1 && player.nRank <= std::ssize(recv.aRankData);
    });
    // The list is stored even when nobody waits any more; only the window depends on that.
    if (Net::IsAwaited()) CpUI_BattleArena_Rank::Show(true, eUIState::Rank);
}

void RecvBattleArenaSeasonRankListRes(const ARENA_BATTLE_SEASON_RANK_RES_S_TO_C& recv) {
    m_aSeasonRankData.clear();
    std::ranges::copy_if(recv.aSeasonRankData, std::back_inserter(m_aSeasonRankData),
                         [](auto& winner) { return winner.nLv > 0 && winner.nSeason > 0; });
    // Turns the order of the answer round after the entries without a level or season are gone.
    std::ranges::reverse(m_aSeasonRankData);
    if (Net::IsAwaited()) CpUI_BattleArena_Rank::Show(true, eUIState::SeasonRank);
}

void RecvBattleArenaRecordListRes(const ARENA_BATTLE_RECORD_RES_S_TO_C& recv) {
    m_aRecordData.clear();
    std::ranges::copy_if(recv.aRecordData, std::back_inserter(m_aRecordData),
                         [](auto& battle) { return battle.tBattleTime > 0; });
    // Without somebody waiting, the time of the last battle stays untouched too, since the list
    // isn't shown.
    if (!Net::IsAwaited()) return;
    CpUI_BattleArena_Record::Show(true);
    NewAlram::Update_BattleArenaLastTime(0);
}

void RecvBattleArenaAlramRes(const ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C& recv) {
    NewAlram::Update_BattleArenaLastTime(recv.tLastTime);
}

// Somebody from a list: first he, then what his parties wear, one after the other. With the last of them he
// is shown.

void RecvBattleArenaUserInfoRes(const ARENA_USER_INFO_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    // The reference is to the shared record, which is emptied first so that nothing of the player
    // looked at before remains.
    CBAUserInfo& info = m_BAUserInfo = {};
    info.strName = ToText(recv.szUserName);
    info.nRank = recv.nRank;
    // A level of 0 is raised to 1.
    info.nLv = std::max<int>(recv.byLevel, 1);
    info.nExp = recv.nExp;
    info.strComment = ToText(recv.szComment);
    if (info.strComment.empty()) info.strComment = KW::Get("STR_COMMENT_17_1");
    info.strGuildName = ToText(recv.szGuildName);
    for (int i = 0; i < std::ssize(recv.aParty_Unit); ++i)
        info.TakeParty(i, recv.aParty_Unit[i], recv.byLeaderSlot[i]);
    info.m_BAUserLeaderUnit.UpdateData(recv.LeaderUnitData, false);
    info.m_BAUserLeaderUnit.UpdateEquipData(recv.LeaderUnitItemData);
    // Starts the chain with party 0; the window has to wait until the equipment is there.
    AskForEquipment(recv.szUserName, 0);
}

void RecvBattleArenaUserItemInfoRes(const ARENA_USER_ITEM_INFO_RES_S_TO_C& recv) {
    // Meanwhile the player may have touched somebody else.
    if (recv.byPartyIdx >= PartiesWithEquipment || m_BAUserInfo.strName != ToText(recv.szUserName)) return;
    // Gets here only with a party index of 0 to 2 and the name of the player now in m_BAUserInfo,
    // so a late answer can't dress somebody else.
    m_BAUserInfo.TakeEquip(recv.byPartyIdx, recv.aUnitItemData, recv.aSoulStone);
    // Answer 0 asks for party 1 and answer 1 for party 2; answer 2 goes on to the window.
    if (recv.byPartyIdx < PartiesWithEquipment - 1)
        return AskForEquipment(recv.szUserName, recv.byPartyIdx + 1);
    if (!Net::IsAwaited()) return;
    Connecting::Show(false);
    CpUI_BattleArena_UserInfo::Show(true, CpUI_BattleArena_UserInfo::eInfoType::RANK, -1);
}

}

void Cmd_BattleArena_Show_Ranking() { Net::Ask(ARENA_RANK_LIST_REQ_C_TO_S()); }
void Cmd_BattleArena_Show_Season_Rank() { Net::Ask(ARENA_BATTLE_SEASON_RANK_REQ_C_TO_S()); }
void Cmd_BattleArena_Show_Record() { Net::Ask(ARENA_BATTLE_RECORD_REQ_C_TO_S()); }
void Cmd_BattleArena_Close_Ranking() { CpUI_BattleArena_Rank::Show(false, eUIState::Rank); }
void Cmd_BA_Close_Record() { CpUI_BattleArena_Record::Show(false); }

void Cmd_BattleArena_Show_UserInfo(int nIdx) {
    ARENA_USER_INFO_REQ_C_TO_S req;
    // One command serves the rows of both lists. The ranking goes first whenever its window
    // exists, otherwise the index is one of the battles.
    req.szUserName = CpUI_BattleArena_Rank::m_This ? CpUI_BattleArena_Rank::NameAt(nIdx)
                                                   : CpUI_BattleArena_Record::NameAt(nIdx);
    // A row without a name sends nothing.
    if (!ToText(req.szUserName).empty()) Net::Ask(req);
}

// The profiles of opponents
void Cmd_BattleArenaVisitUser(int nIdx) {
    if (nIdx >= 0 && nIdx < std::ssize(BattleArena::m_aEnemy))
        UserProfile::SendVisitUserReq(BattleArena::m_aEnemy[nIdx]->strName);
}
void Cmd_BattleArenaVisitUser2() {
    // m_Enemy is empty until an opponent has been chosen for a fight.
    if (BattleArena::m_Enemy) UserProfile::SendVisitUserReq(BattleArena::m_Enemy->strName);
}
