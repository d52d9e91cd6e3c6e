#include "battle/Stage.h"
#include "battle/stage/Stamina.h"
#include "net/Net.h"
#include "net/protocol/BattleResult.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "session/Lines.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

// Fights a battle again that the player has won with three stars, in no time at all: once, or five times, a
// second apart. The results come as those of real battles do.

namespace {

constexpr int RunLength = 5;
const Message Result = MSGT_BATTLE::_BATTLE_REWARD_RES_S_TO_C;

bool& rRuns = CpUI_WorldMap::m_bDoingQuickBattle_5;

// The text that says why this can't be; empty when it can.
std::string_view Refusal(const CStage& stage) {
    constexpr int BestRank = 3;
    if (User::GetItemCnt(ItemTbl::GetData("RaidTick0")) < stage.tbl->nBattleTicket)
        return "STR_MSG_STAGEINFO_00";
    return stage.m_Data.byRank < BestRank ? "STR_MSG_STAGEINFO_01" : "";
}

// False, with a message, for what the player lacks.
bool CanFight(const CStage& stage) {
    if (std::string_view strWhy = Refusal(stage); !strWhy.empty()) {
        MsgBox::Notice(KW::Get(strWhy));
        return false;
    }
    if (!Stage::HasStaminaFor(*stage.tbl)) {
        Stage::OfferStaminaFor(*stage.tbl);
        return false;
    }
    return Party::CheckInvenForEnterStage();
}

float m_fSentAt = 0; // the last one, in real time

bool IsResultOnItsWay() {
    return CpUI_WorldMap::m_nQuickBattleWaitCnt > 0 && Clock::RealTime() < m_fSentAt + Net::LongestWait;
}

// Whether the player can begin; a running row of battles isn't disturbed, nor are its last results.
bool CanBegin() {
    if (CpUI_WorldMap::m_bBlock) MsgBox::Notice(KW::Get("STR_MESSAGE_54"));
    return !CpUI_WorldMap::m_bBlock && !rRuns && !IsResultOnItsWay();
}

// The player waits for the first result, whose window then shows all others.
bool Send(const CStageData& stage, bool bFirst) {
    QUICKBATTLE_REQ_C_TO_S req;
    req.wStageIdx = stage.wIdx;
    req.nTicketCost = stage.nBattleTicket;
    if (bFirst) return Net::SendOnce(req, Result);
    Net::SendEach(req, Result);
    return true;
}

void Begin(bool bRun) {
    CpUI_Reward_QuickBattle::InitRewardList();
    rRuns = bRun;
    CpUI_WorldMap::m_nQuickBattleProcCnt = CpUI_WorldMap::m_nQuickBattleRecvCnt = 0;
    CpUI_WorldMap::ProcUseQuickBattle();
}

}

void CpUI_WorldMap::ProcUseQuickBattle() {
    // A run stays where it has begun, whatever is chosen meanwhile.
    bool bFirst = m_nQuickBattleProcCnt == 0;
    Shared<CStage> stage = bFirst ? Stage::m_Stage : m_QuickBattleStage;
    if (!stage || !stage->tbl || !User::CurArea || !CanFight(*stage) || !Send(*stage->tbl, bFirst))
        return StopQuickBattle();
    m_QuickBattleStage = stage;
    ++m_nQuickBattleProcCnt;
    if (bFirst) m_nQuickBattleWaitCnt = 0; // what went with its line never comes
    ++m_nQuickBattleWaitCnt;
    m_fLastQuickBattleSendTime = Clock::Time();
    m_fSentAt = Clock::RealTime();
}

void CpUI_WorldMap::ProcUseQuickBattle_5() { Begin(true); }

// Without a line nobody fights on.
void CpUI_WorldMap::Update_ProcQuickBattle_5() {
    constexpr float Pause = 1;
    if (rRuns && Net::eConnectState(LINE::GAME) != CONNECT_STATE::CONNECT) StopQuickBattle();
    if (!rRuns || Clock::Time() < m_fLastQuickBattleSendTime + Pause) return;
    m_nQuickBattleProcCnt < RunLength ? ProcUseQuickBattle() : StopQuickBattle();
}

// Results that are still on their way go on filling the list.
void CpUI_WorldMap::StopQuickBattle() {
    rRuns = false;
    m_nQuickBattleProcCnt = 0;
    m_fLastQuickBattleSendTime = 0;
}

// What went with the line is never answered; the player is told of it.
static const Net::LostLines results{
    [] { CpUI_WorldMap::m_nQuickBattleWaitCnt = Net::CountAwaited(LINE::GAME, Result); }};

void Cmd_AM_UseQuickBattle() {
    if (CanBegin()) Begin(false);
}
void Cmd_AM_UseQuickBattle_5() {
    if (CanBegin()) CpUI_WorldMap::ProcUseQuickBattle_5();
}

void Cmd_AM_CloseQuickBattleReward() {
    if (rRuns && !MsgBox::bShow()) {
        MsgBox::Notice(KW::Get("STR_MSG_STAGEINFO_03"));
        return CpUI_WorldMap::StopQuickBattle();
    }
    MsgBox::Close();
    CpUI_Reward_QuickBattle::Show(false);
}
