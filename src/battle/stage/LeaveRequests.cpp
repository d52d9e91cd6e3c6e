/*
 * Sends the player's choice after a battle to the server and acts on the reply. Most requests name
 * with Await what they wait for, and the reply goes on only if TakeAnswer finds the same kind
 * still awaited. Leaving is a round trip: SendLeaveStage sends the kind of leaving, the reply
 * brings one back, and GoFrom turns it into a screen, a stage or another request. The revival is
 * judged by the stage's state instead, and the reward for the last level has a flag of its own.
 * m_Stage is shared by them all.
 */
#include "battle/CpGarbageEfx.h"
#include "battle/CpUI_Battle.h"
#include "battle/RewardSys.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Stamina.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "guild/GuildWar.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/EndlessDungeon.h"
#include "net/Net.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

// The ways on after a battle: home, the same again, the next one, or on from the defeat.

namespace {

using namespace Stage;

// A yes also means that m_Stage and its row are there, which the code behind this check relies on.
bool IsIn(eStageType type) { return m_Stage && m_Stage->tbl && StageType() == type; }

void ToLobbyScene(eUI screen) { SceneMgr::ChangeScene(eScene::Lobby, screen, false, 0); }

// The next stage

void GoToStage(const Shared<CStage>& stage) {
    // The stage itself must not be null, as its row is read right away; a stage without a row
    // leads to the lobby.
    m_Stage = stage;
    if (!stage->tbl) return Cmd_ToLobby();
    CpUI_Loading::Show(true);
    Party::SendExplorerInfoReq(stage->tbl->wIdx);
}

// The place in the area, -1 when the stage is the last one or lies behind a locked one.
int FindNextInArea(const CArea& area) {
    // The last stage is never compared, as nothing follows it. With five unlocked stages, place 2
    // gives 3, while place 4 runs out of the loop and gives -1.
    for (int i = 0; i + 1 < std::ssize(area.aStage) && area.aStage[i]->bUnlock; ++i)
        if (area.aStage[i]->code == m_Stage->code) return i + 1;
    return -1;
}

void EnterNextStage() {
    if (!User::CurArea || !m_Stage) return Cmd_ToLobby();
    if (int nNext = FindNextInArea(*User::CurArea); nNext >= 0) {
        Party::m_nCurrentStageIndex = nNext;
        DB::Save_Stage(nNext);
        return GoToStage(User::CurArea->aStage[nNext]);
    }
    // The area is used up, so its row names the next one. An area that is missing, empty or still
    // locked at its first stage leads to the lobby; the order of the checks keeps each one from
    // reading what isn't there.
    Shared<CArea> area = User::CurArea->tbl ? User::GetArea(User::CurArea->tbl->NextArea) : nullptr;
    if (!area || area->aStage.empty() || !area->aStage[0]->bUnlock) return Cmd_ToLobby();
    Party::m_nCurrentStageIndex = 0;
    User::CurArea = area;
    GoToStage(area->aStage[0]);
}

void GoFrom(eStageLeaveType type) {
    // There is no default: a value without a case would do nothing, so RecvLeaveStageRes sorts out
    // numbers that are too high before it calls this.
    switch (type) {
    case eStageLeaveType::Default: return ProcEndBattle(true);
    case eStageLeaveType::EnterNextStage: return EnterNextStage();
    case eStageLeaveType::ReEntry: return GoToStage(m_Stage);
    case eStageLeaveType::ToLobby: return Cmd_ToLobby();
    case eStageLeaveType::ToWorld:
    case eStageLeaveType::Option_ToWorld: return ToLobbyScene(eUI::World);
    case eStageLeaveType::BattleArena: CpGarbageEfx::AllDestroy(); return ToLobbyScene(eUI::BattleArena);
    case eStageLeaveType::RaidInfo: return ToLobbyScene(eUI::BattleInfo);
    case eStageLeaveType::GuildWar: return Guild::SendGuild_WarBattleRoomData();
    case eStageLeaveType::GuildRaid: return ToLobbyScene(eUI::GuildRaid);
    // Whoever asked for these has opened a window by himself.
    case eStageLeaveType::MeetRandBoss:
    case eStageLeaveType::BattleList:
    case eStageLeaveType::DefenseDungeon: return;
    }
}

// On from a defeat

void ReviveAllies() {
    // The loop runs over a copy, because the hits are dealt while it runs and may touch the list.
    // Every ally strikes himself with the reviving skill, which belongs to no slot.
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies()))
        CUnit::ProcSendActSkillHit(ally, ally, NoSlot, SkillTbl::GetData("StageRe01"));
}

// Another party goes on where the last one fell.
template <class Reply> void SendNextParty(eParty type, const Reply& recv) {
    // Without a party of this kind there is nobody to send in, so the stage is given up.
    if (!User::aParty[type]) return GiveUpStage();
    User::aParty[type]->m_byCurPartyIdx = recv.byPartyIdx;
    TakeAllyInfo(recv);
    UnitMgr::ProcDestroyAlly();
    ProcCreateMyTeam();
    // The new units are put directly on the battle places that belong to their party positions.
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        ally->SetPosition(GetBattlePos(eUnitType::Ally, ally->m_ePartyPos));
    UIMgr::Show(eUI::Battle);
    m_bBattle = true;
}

// Both retries wait for the same kind of answer; only the message type tells them apart. True
// means that the request was sent, not that the server has agreed.
template <class Request> bool SendRetry() {
    CpUI_Battle::m_bFirstFight = true;
    Net::Send(Request());
    Await(eAnswer::Retry);
    return true;
}

// The endless dungeon

void KeepHealth() {
    // Goes by party position. A live ally with 350 health left has 350 written into his entry; an
    // entry without a live ally isn't touched.
    for (int i = 0; i < std::ssize(m_aAllyGenInfo); ++i)
        if (Ref<CUnit> ally = UnitMgr::GetAlly(static_cast<ePartyPos>(i)); IsLive(ally))
            m_aAllyGenInfo[i].m_nHp = ally->m_nCurHealth;
}

// The reward for a stage's last level

bool m_bWaitRecvStageLvMaxRewardRes = false;

void UpdateStageReward() {
    // Only the screen that is open is brought up to date; on any other nothing happens.
    if (UIMgr::CurUIState() == eUI::World) {
        CpUI_WorldMap::UpdateUI_StageReward(m_nListNumber, m_nValue);
        CpUI_TrayUserInfo::UpdateUI_UserInfo();
    }
    if (UIMgr::CurUIState() == eUI::Battle) CpUI_Reward::UpdateUI_Win_StageMaxLvReward();
}

}

namespace Stage {

bool SendLeaveStage(eStageLeaveType LeaveType) {
    if (!m_Stage || !m_Stage->tbl) return false;
    // Only asks for the end; the row and the room are still read below for the request.
    ProcChangeState(eState::End);
    LEAVE_STAGE_REQ_C_TO_S req;
    req.wStageIdx = m_Stage->tbl->wIdx;
    req.wLeaveType = LeaveType;
    // 0 when the battle belongs to no room.
    req.RoomSerial = m_RoomSerial;
    Net::Send(req);
    Await(eAnswer::Leave);
    return true;
}

void RecvLeaveStageRes(const LEAVE_STAGE_RES_S_TO_C& recv) {
    if (!TakeAnswer(eAnswer::Leave)) return;
    // The number comes from the server, so it is checked before it becomes an enum value.
    if (!m_Stage || recv.wLeaveType > static_cast<int>(eStageLeaveType::DefenseDungeon)) return GiveUpStage();
    // Not before the reply, since the request needed the room's serial.
    BattleRoomClear();
    Party::MakeTempParty();
    Await(eAnswer::Screen); // some of these ways begin with another request
    GoFrom(static_cast<eStageLeaveType>(int(recv.wLeaveType)));
}

bool ProcReenterCurStage() {
    // False means that no entry has begun. When stamina is what's lacking, the player is offered
    // some.
    if (!m_Stage || !m_Stage->tbl || !Party::CheckInvenForEnterStage()) return false;
    if (!HasStaminaFor(*m_Stage->tbl)) {
        OfferStaminaFor(*m_Stage->tbl);
        return false;
    }
    Party::MakeTempParty();
    Party::InitPartyFriend();
    // Set before the entry starts, so that whatever EnterBattle leads to is already awaited.
    Await(eAnswer::Entry);
    Party::EnterBattle();
    return true;
}

void ProcContinue() {
    if (!IsIn(eStageType::Normal)) return;
    if (User::data.nGem < Def::EXPLORER_CONTINUE_COST) return MsgBox::Notice(KW::Get("STR_Revival00"));
    // This runs twice: the first call opens the question, and one made while the box is open sends
    // the request. Having exactly the cost is enough.
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_Revival02"), eCmd::SC_Continue);
    ApplyGameSpeed();
    Net::SendOnce(CONTINUE_STAGE_REQ_C_TO_S());
}

void RecvContinueStageRes(const CONTINUE_STAGE_RES_S_TO_C& recv) {
    // The server's count is taken over first, whatever becomes of the revival.
    User::data.nGem = recv.nGem;
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    // Stands in for TakeAnswer: the revival counts only while the stage still shows the outcome
    // and isn't being left.
    if (!IsIn(eStageType::Normal) || m_eState != eState::Reward || m_eStep == eStep::Exit) return;
    // Leaves Reward at once, while Battle below is only asked for. So a reply that comes twice
    // stops at the check above and revives nobody again.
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
    // The sum is an int and is cut back to the 16 bits of an index: 7 leads to 8. No row means
    // that there is no further floor.
    Row<CStageData> next = EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(m_Stage->tbl->wIdx + 1));
    if (!next) return eNextFloor::Refused; // the last one has been won
    if (!HasStaminaFor(*next)) {
        // After a boss the player may get stamina and go on; after any other floor the box only
        // leads to the lobby. Either way nothing has been sent.
        if (m_Stage->tbl->bossType == eBossType::Boss)
            OfferStaminaFor(*next);
        else
            MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_ENDLESSDUNGEON_TIRED"), "default",
                         eCmd::ToLobby);
        return eNextFloor::Asked;
    }
    // Stopped before the request goes out, so that the automatic way on doesn't send a second one.
    CpUI_Reward::StopEnterNextFloorCoroutine();
    ENTER_NEXT_FLOOR_REQ_C_TO_S req;
    // Whole seconds, cut off and not rounded: 93.8 is sent as 93.
    req.nTime = static_cast<int>(m_EndlessDungeonClock.Seconds());
    Net::Send(req);
    Await(eAnswer::NextFloor);
    return eNextFloor::Sent;
}

void RecvEnterNextFloorRes(const ENTER_NEXT_FLOOR_RES_S_TO_C& recv) {
    if (!TakeAnswer(eAnswer::NextFloor)) return;
    // Two results are good ones: 0 goes on in this scene, the other loads the battle anew.
    // Anything else, or a floor without a row, is logged and ends the stage.
    bool bSameScene = recv.nResult == 0, bNewScene = recv.nResult == NET_RESULT::RES_ENTER_NEXT_FLOOR;
    Row<CStageData> floor = EndlessDungeonTbl::GetData(recv.wStageIdx);
    if ((!bSameScene && !bNewScene) || !floor) {
        CpDebug::Log(fmt::format("RecvEnterNextFloorRes: {}, {}", int(recv.nResult), int(recv.wStageIdx)));
        return GiveUpStage();
    }
    // Made anew, so that the old stage keeps its row for whoever still holds it.
    m_Stage = Shared<CStage>::Make();
    m_Stage->tbl = floor;
    if (bSameScene) {
        // The new floor's enemies are counted from the first again.
        m_nMobIdx = 0;
        return ProcChangeState(eState::Explore);
    }
    TakeAllyInfo(recv);
    // Must follow TakeAllyInfo, or the health carried over from this floor could be overwritten.
    KeepHealth();
    EndlessDungeon::ActiveObject(eObjectAniType::Idle);
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, true, 0);
}

bool SendRetryEndlessDungeonReq() { return SendRetry<RETRY_ENDLESS_DUNGEON_REQ_C_TO_S>(); }
bool SendRetryRaidReq() { return SendRetry<RETRY_RAID_REQ_C_TO_S>(); }

void RecvRetryEndlessDungeonRes(const RETRY_ENDLESS_DUNGEON_RES_S_TO_C& recv) {
    if (!TakeAnswer(eAnswer::Retry)) return;
    SendNextParty(eParty::EndlessDungeon, recv);
    EndlessDungeonTimer(true, false);
}
void RecvRetryRaidRes(const RETRY_RAID_RES_S_TO_C& recv) {
    if (TakeAnswer(eAnswer::Retry)) SendNextParty(eParty::Raid, recv);
}

bool SendStageLvMaxRewardReq() {
    if (!m_Stage || !m_Stage->tbl) return false;
    Connecting::Show(true);
    STAGE_LV_MAX_REWARD_REQ_C_TO_S req;
    req.wStageIdx = m_Stage->tbl->wIdx;
    Net::Send(req);
    m_bWaitRecvStageLvMaxRewardRes = true;
    return true;
}

void RecvStageLvMaxRewardRes(const STAGE_LV_MAX_REWARD_RES_S_TO_C& recv) {
    // Takes the flag back as it reads it. A reply that comes twice stops here and can't add the
    // reward again.
    if (!std::exchange(m_bWaitRecvStageLvMaxRewardRes, false)) return;
    if (recv.nResult == NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT) {
        static constexpr std::pair<eRewardType, std::string_view> texts[] = {
            {eRewardType::Unit, "STR_MSG_ERRUNUIT"},
            {eRewardType::Item, "STR_MSG_ERRUNEQUIP"},
            {eRewardType::Card, "STR_MSG_ERRUCARD"}};
        // Only these three kinds have a text for a full inventory; for others no notice appears.
        for (auto [type, strKey] : texts)
            if (recv.Reward.byType == type) MsgBox::Notice(KW::Get(strKey));
    }
    if (recv.nResult != 0) return;
    // The player gets it wherever he is by now. The stage's own data change only if he is still in
    // the stage that the reply is about.
    User::AddReward(recv.Reward);
    RewardSys::m_aReward = {recv.Reward};
    if (m_Stage && m_Stage->tbl && m_Stage->tbl->wIdx == recv.wStageIdx) {
        m_Stage->m_Data.byLvMaxReward = 1;
        m_Stage->SetExp(0);
    }
    // The reward list is filled before this, and the windows are refreshed last, when player and
    // stage are up to date.
    RewardSys::Begin(RewardSys::eType::StageLvMax);
    UpdateStageReward();
    CpUI_Reward_QuickBattle::UpdateUI_StageMaxLvReward();
}

}
