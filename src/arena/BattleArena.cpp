#include "arena/BattleArena.h"

#include "arena/CpUI_BattleArena.h"
#include "battle/Stage.h"
#include "battle/stage/SetMatch.h"
#include "net/Ask.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The way into the arena: the player's rank, then the opponents one by one, then what they wear. With the
// last of that the window opens.

namespace {

constexpr int Opponents = 5, Parties = 5;

float m_fNextRequest = 0; // real time

// Whether there is enough gold and the player agrees.
bool MayRefresh() {
    if (User::data.nMoney < BattleArena::RefreshPrice) {
        MsgBox::Open(eMsgBoxType::OneButton, KW::Get("HT_FRIEND_7_24"), KW::Get("STR_OK"));
        return false;
    }
    if (MsgBox::bShow()) return true;
    MsgBox::Ask(Format(KW::Get("STR_MSG_BAREFRESH00"), BattleArena::RefreshPrice),
                eCmd::BA_Refresh_MatchList);
    return false;
}

void AskForEquipment(int nEnemyIdx) {
    ARENA_FIND_MATCH_ITEM_REQ_C_TO_S req;
    req.byEnemyIdx = nEnemyIdx;
    Net::Ask(req);
}

void OpenArena() {
    BattleArena::SendBattleArenaCountUpdateReq(2, -1);
    if (SceneMgr::CurScene() == eScene::Battle)
        SceneMgr::ChangeScene(eScene::Lobby, eUI::BattleArena, false, 0);
    else if (UIMgr::CurUIState() != eUI::BattleArena)
        UIMgr::Show(eUI::BattleArena);
    else
        CpUI_BattleArena::UpdateUI(); // he has paid for others
    Connecting::Show(false);
}

}

namespace BattleArena {

void Init() {
    m_BAUserInfo = {};
    m_aEnemy.clear();
    m_Enemy = {};
    Stage::m_SetMatch = {};
}

void Show(bool bShow) {
    CpUI_BattleArena::Show(bShow);
    if (bShow) SendBattleArenaCountUpdateReq(2, -1); // a fight may lie behind him, even one that he has left
}

void SendBattleArenaUserRankReq(int byRefresh) {
    constexpr float Pause = 2;
    if (!MsgBox::bShow() && Clock::RealTime() < m_fNextRequest) return;
    m_fNextRequest = Clock::RealTime() + Pause;
    if (byRefresh == 1 && !MayRefresh()) return;
    ARENA_USER_RANK_REQ_C_TO_S req;
    req.byRefresh = byRefresh;
    Net::SendOnce(req);
}

void RecvBattleArenaUserRankRes(const ARENA_USER_RANK_RES_S_TO_C& recv) {
    User::BattleArenaData.nRanking = recv.nRank;
    User::BattleArenaData.nMaxRanking = recv.nMaxRank;
    User::data.byBattleArena_Class = recv.byClass;
    CalcBattleArenaPartyCnt();
    if (Net::IsAwaited()) Net::Ask(ARENA_FIND_MATCH_UNIT_REQ_C_TO_S());
}

// Whoever doesn't wait any more may be choosing among the opponents that he knows. He gets the others the
// next time that he comes.
void RecvBattleArenaFindMatchUnitRes(const ARENA_FIND_MATCH_UNIT_RES_S_TO_C& recv) {
    constexpr int First = 0, Last = 4;
    if (!Net::IsAwaited()) return;
    if (recv.byState == First) m_aEnemy.clear();
    if (recv.nResult == 0 && recv.nRank > 0) {
        auto enemy = Shared<CBAUserInfo>::Make();
        enemy->nRank = recv.nRank;
        enemy->strName = ToText(recv.szName);
        enemy->nLv = recv.wUserLv;
        for (int i = 0; i < Parties; ++i) enemy->TakeParty(i, recv.aParty_Unit[i], recv.byLeaderIdx[i]);
        m_aEnemy.push_back(enemy);
    }
    if (recv.byState == Last) AskForEquipment(0);
}

void RecvBattleArenaFindMatchItemRes(const ARENA_FIND_MATCH_ITEM_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    auto isHe = [&](const Shared<CBAUserInfo>& opponent) { return opponent->strName == ToText(recv.szName); };
    auto enemy = std::ranges::find_if(m_aEnemy, isHe);
    if (enemy != m_aEnemy.end()) (*enemy)->TakeEquip(recv.byPartyIdx, recv.aEquip, recv.aSoulStone);
    if (recv.byPartyIdx != Parties - 1) return;
    if (recv.byEnemyIdx < Opponents - 1) return AskForEquipment(recv.byEnemyIdx + 1);
    if (recv.byEnemyIdx == Opponents - 1) OpenArena();
}

}

void Cmd_ToBattleArena() {
    if (Stage::TellIfClosed(eStageType::BattleArena)) return;
    BattleArena::Init();
    BattleArena::SendBattleArenaUserRankReq(0);
}
void Cmd_BattleArena_Refresh_MatchList() { BattleArena::SendBattleArenaUserRankReq(1); }
