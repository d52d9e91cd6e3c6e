/*
 * Carries a stage on past the end of a battle, in pairs: one function checks and asks the server,
 * another takes the reply. A retry and the next floor ask through AskForWayOn, and their replies
 * go on only when TakeAnswer agrees. The paid revival waits with Await instead, and its reply is
 * judged by the screen and the stage's state. The replies work on the shared m_Stage, the party
 * and the units.
 */
#include "battle/CpUI_Battle.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Stamina.h"
#include "battle/stage/WayOn.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/EndlessDungeon.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "rewards/CpUI_Reward.h"
#include "scenes/SceneMgr.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// On from where a battle has ended: after a defeat for gems or with the next party, or to the next floor.

namespace {

using namespace Stage;

// The stage and its row are checked before the type is asked for, so whoever got a yes may read
// m_Stage->tbl without asking again.
bool IsIn(eStageType type) { return m_Stage && m_Stage->tbl && StageType() == type; }

// On from a defeat

void ReviveAllies() {
    // Walks a copy of the list, so a hit that changes the allies can't upset the loop. Each one is
    // both the striker and the target.
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies()))
        CUnit::ProcSendActSkillHit(ally, ally, NoSlot, SkillTbl::GetData("StageRe01"));
}

// Another party goes on where the last one fell.
template <class Reply> void SendNextParty(eParty type, const Reply& recv) {
    if (!User::aParty[type]) return GiveUpStage();
    User::aParty[type]->m_byCurPartyIdx = recv.byPartyIdx;
    // The party index and the reply's data are in place before the old units go and the new team
    // is made.
    TakeAllyInfo(recv);
    UnitMgr::ProcDestroyAlly();
    ProcCreateMyTeam();
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        ally->SetPosition(GetBattlePos(eUnitType::Ally, ally->m_ePartyPos));
    UIMgr::Show(eUI::Battle);
    m_bBattle = true;
}

template <class Request> bool SendRetry() {
    CpUI_Battle::m_bFirstFight = true;
    AskForWayOn(Request());
    return true;
}

// The endless dungeon

void KeepHealth() {
    // The index is the party position. Whoever isn't live keeps the entry as it is.
    for (int i = 0; i < std::ssize(m_aAllyGenInfo); ++i)
        if (Ref<CUnit> ally = UnitMgr::GetAlly(static_cast<ePartyPos>(i)); IsLive(ally))
            m_aAllyGenInfo[i].m_nHp = ally->m_nCurHealth;
}

}

namespace Stage {

void ProcContinue() {
    if (!IsIn(eStageType::Normal)) return;
    if (User::data.nGem < Def::EXPLORER_CONTINUE_COST) return MsgBox::Notice(KW::Get("STR_Revival00"));
    // The first call only asks. A call that comes while the box is open goes on to the request.
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_Revival02"), eCmd::SC_Continue);
    ApplyGameSpeed();
    CpUI_Reward::StopAutoReplay(); // however late the answer comes
    if (Net::SendOnce(CONTINUE_STAGE_REQ_C_TO_S()))
        Await(eAnswer::Revival, MessageOf<CONTINUE_STAGE_RES_S_TO_C>());
}

void RecvContinueStageRes(const CONTINUE_STAGE_RES_S_TO_C& recv) {
    // Comes before the checks, so the gems are right even when the revival leads nowhere.
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    // He has paid for it. So it also counts when it comes late, unless he looks at something else by now.
    if (!Net::IsAwaited() && UIMgr::CurUIState() != eUI::Battle) return;
    if (!IsIn(eStageType::Normal) || m_eState != eState::Reward || m_eStep == eStep::Exit) return;
    // Set at once, as ProcChangeState only takes effect with a later update. A second reply now
    // fails the check for Reward above.
    m_eState = eState::MeetEnemy;
    UIMgr::Show(eUI::Battle); // also from a window that the advice after the defeat has led to
    CpUI_Battle::ProcUpdateStageStep(0);
    for (const Ref<CUnit>& enemy : UnitMgr::Enemies())
        if (enemy->CanBattle() && enemy->m_ActCtrl) enemy->m_ActCtrl->Action(eAniType::Idle);
    ReviveAllies();
    ProcResetMyTeamCoolTime();
    ProcChangeState(eState::Battle);
}

eNextFloor ProcEnterNextFloor() {
    if (!IsIn(eStageType::EndlessDungeon)) return eNextFloor::Refused;
    // Floors follow each other by index: from 7 the row of 8 is looked up.
    Row<CStageData> next = EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(m_Stage->tbl->wIdx + 1));
    if (!next) return eNextFloor::Refused; // the last one has been won
    if (!HasStaminaFor(*next)) {
        if (m_Stage->tbl->bossType == eBossType::Boss)
            OfferStaminaFor(*next);
        else
            MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_ENDLESSDUNGEON_TIRED"), "default",
                         eCmd::ToLobby);
        return eNextFloor::Asked;
    }
    // Otherwise the automatic way on could ask for the same floor again.
    CpUI_Reward::StopEnterNextFloorCoroutine();
    ENTER_NEXT_FLOOR_REQ_C_TO_S req;
    req.nTime = static_cast<int>(m_EndlessDungeonClock.Seconds());
    AskForWayOn(req);
    return eNextFloor::Sent;
}

void RecvEnterNextFloorRes(const ENTER_NEXT_FLOOR_RES_S_TO_C& recv) {
    if (!TakeAnswer()) return;
    bool bSameScene = recv.nResult == 0, bNewScene = recv.nResult == NET_RESULT::RES_ENTER_NEXT_FLOOR;
    Row<CStageData> floor = EndlessDungeonTbl::GetData(recv.wStageIdx);
    if ((!bSameScene && !bNewScene) || !floor) {
        CpDebug::Log(fmt::format("RecvEnterNextFloorRes: {}, {}", int(recv.nResult), int(recv.wStageIdx)));
        return GiveUpStage();
    }
    // A new object instead of another row in the old one: whoever still holds the old stage keeps
    // its floor.
    m_Stage = Shared<CStage>::Make();
    m_Stage->tbl = floor;
    if (bSameScene) {
        m_nMobIdx = 0;
        return ProcChangeState(eState::Explore);
    }
    TakeAllyInfo(recv);
    // After TakeAllyInfo, so that the health the units really have left is what stays.
    KeepHealth();
    EndlessDungeon::ActiveObject(eObjectAniType::Idle);
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, true, 0);
}

bool SendRetryEndlessDungeonReq() { return SendRetry<RETRY_ENDLESS_DUNGEON_REQ_C_TO_S>(); }
bool SendRetryRaidReq() { return SendRetry<RETRY_RAID_REQ_C_TO_S>(); }

void RecvRetryEndlessDungeonRes(const RETRY_ENDLESS_DUNGEON_RES_S_TO_C& recv) {
    if (!TakeAnswer()) return;
    SendNextParty(eParty::EndlessDungeon, recv);
    EndlessDungeonTimer(true, false);
}
void RecvRetryRaidRes(const RETRY_RAID_RES_S_TO_C& recv) {
    if (TakeAnswer()) SendNextParty(eParty::Raid, recv);
}

}
