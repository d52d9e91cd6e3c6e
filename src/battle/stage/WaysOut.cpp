/*
 * Takes the player from a finished, abandoned or repeated battle to whatever follows it.
 * SendLeaveStage asks the server, RecvLeaveStageRes takes the reply, and GoFrom turns the leave
 * type in it into a screen, a stage or another request. ProcEndBattle, where the default type
 * leads as well, chooses by the type of the stage and the result of the battle. These ways share
 * m_Stage and the battle room, so whatever still reads the room has to run before BattleRoomClear.
 */
#include "battle/CpGarbageEfx.h"
#include "battle/RewardSys.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "battle/stage/Stamina.h"
#include "battle/stage/WayOn.h"
#include "guild/GuildWar.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "player/DB.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "ui/commands/Commands.h"

// From a stage to the screen, or to the stage, that comes next.

namespace {

using namespace Stage;

void ToLobbyScene(eUI screen) { SceneMgr::ChangeScene(eScene::Lobby, screen, false, 0); }

// The next stage

void GoToStage(const Shared<CStage>& stage) {
    // Set before the row is checked, so m_Stage is the new stage even when the way ends in the
    // lobby.
    m_Stage = stage;
    if (!stage->tbl) return Cmd_ToLobby();
    CpUI_Loading::Show(true);
    Party::SendExplorerInfoReq(stage->tbl->wIdx);
}

// The place in the area, -1 when the stage is the last one or lies behind a locked one.
int FindNextInArea(const CArea& area) {
    // The last stage is never compared, as nothing follows it. With five stages, all unlocked, the
    // current one at 2 gives 3; at 4 the loop runs out and gives -1.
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
    Shared<CArea> area = User::CurArea->tbl ? User::GetArea(User::CurArea->tbl->NextArea) : nullptr;
    // Behind the last area of a difficulty, the map begins anew.
    bool bOnward = area && area->tbl->nIdx >= User::CurArea->tbl->nIdx;
    // The next area needs a first stage that is unlocked; otherwise CurArea and the stage index
    // stay as they were.
    if (!bOnward || area->aStage.empty() || !area->aStage[0]->bUnlock) return Cmd_ToLobby();
    Party::m_nCurrentStageIndex = 0;
    User::CurArea = area;
    GoToStage(area->aStage[0]);
}

// After a battle

constexpr eUI Lobby = eUI::Lobby;
struct WayOut {
    eStageType type;
    eUI screen;
};
constexpr WayOut waysOut[] = {
    {eStageType::Labyrinth, eUI::Labyrinth},
    {eStageType::Raid, Lobby},
    {eStageType::Wanted, eUI::Wanted},
    {eStageType::BattleArena, eUI::BattleArena},
    {eStageType::TrialTower, eUI::TrialTower},
    {eStageType::GuildRaid, eUI::Guild},
    {eStageType::Tutorial, Lobby},
    {eStageType::HallOfHeroes, eUI::BattleRecord},
    {eStageType::EndlessDungeon, eUI::EndlessDungeon},
    {eStageType::EventDungeon, eUI::EventDungeon},
    {eStageType::DefenseDungeon, eUI::DefenseDungeon},
    {eStageType::RealTimeRaid, Lobby},
};

void LeaveFor(eUI screen) {
    ProcChangeState(eState::End);
    screen == Lobby ? Cmd_ToLobby() : UIMgr::Show(screen);
}

bool IsRoomOpen() {
    return m_BattleRoom &&
           static_cast<eBRState>(int(m_BattleRoom->m_BattleRoomData.byState)) == eBRState::Battle;
}

// Won on the last step, or lost while the room is still in Battle, he returns to the area; won
// with steps left, or lost without such a room, he goes to the lobby. With bLeave, or from a state
// other than Reward and Battle, it is the area at once, and the rewards aren't ended here.
void LeaveNormalStage(bool bLeave) {
    std::string strCode(m_Stage->tbl->Code);
    bool bFought = m_eState == eState::Reward || m_eState == eState::Battle;
    if (!bFought || bLeave) return Cmd_ToArea(strCode, 0);
    RewardSys::End();
    bool bCleared = m_Result.bWin && IsLastStep();
    if (bCleared) ProcMissionClear();
    if (bCleared || (!m_Result.bWin && IsRoomOpen()))
        Cmd_ToArea(strCode, 0);
    else
        Cmd_ToLobby();
}

void GoFrom(eStageLeaveType type) {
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
    // He may have been expelled meanwhile.
    case eStageLeaveType::GuildRaid: return ToLobbyScene(Guild::IsGuild() ? eUI::GuildRaid : Lobby);
    case eStageLeaveType::BattleList: return Cmd_BR_OpenBattleRecord(0);
    // Nobody asks for these.
    case eStageLeaveType::MeetRandBoss:
    case eStageLeaveType::DefenseDungeon: return;
    }
}

}

namespace Stage {

// False without a stage or its row, and then nothing is sent. A second call while the reply is
// still awaited sends no second request, but returns true as well.
bool SendLeaveStage(eStageLeaveType LeaveType) {
    if (!m_Stage || !m_Stage->tbl) return false;
    ProcChangeState(eState::End);
    LEAVE_STAGE_REQ_C_TO_S req;
    req.wStageIdx = m_Stage->tbl->wIdx;
    req.wLeaveType = LeaveType;
    req.RoomSerial = m_RoomSerial;
    AskForWayOn(req, eAnswer::WayOut);
    return true;
}

void RecvLeaveStageRes(const LEAVE_STAGE_RES_S_TO_C& recv) {
    if (!TakeAnswer()) return;
    // The type is compared as a number before it is cast, so that GoFrom gets none above
    // DefenseDungeon.
    if (!m_Stage || recv.wLeaveType > static_cast<int>(eStageLeaveType::DefenseDungeon)) return GiveUpStage();
    Party::MakeTempParty();
    Await(eAnswer::WayOut); // some of these ways begin with another request
    GoFrom(static_cast<eStageLeaveType>(int(recv.wLeaveType)));
    BattleRoomClear();
}

void ProcEndBattle(bool bLeave) {
    if (!m_Stage || !m_Stage->tbl) return Cmd_ToLobby();
    Party::InitPartyFriend();
    Clock::SetScale(1);
    InitActorCamera();
    if (StageType() == eStageType::Normal) {
        // This still looks at the room and at m_eState, so the room is cleared after it, not
        // before as for the other types.
        LeaveNormalStage(bLeave);
        return BattleRoomClear();
    }
    RewardSys::End();
    BattleRoomClear();
    if (StageType() == eStageType::GuildWar) {
        Await(eAnswer::WayOut);
        return Guild::SendGuild_WarBattleRoomData();
    }
    // An arena battle won before the last step doesn't lead out: the team is reset and the stage
    // goes back to Explore. With bLeave he leaves all the same.
    if (StageType() == eStageType::BattleArena && m_Result.bWin && !IsLastStep() && !bLeave) {
        ProcResetMyTeam();
        return ProcChangeState(eState::Explore);
    }
    // A type without a row in waysOut goes to the lobby.
    auto way = std::ranges::find(waysOut, StageType(), &WayOut::type);
    LeaveFor(way == std::end(waysOut) ? Lobby : way->screen);
}

bool ProcReenterCurStage() {
    if (!m_Stage || !m_Stage->tbl || !Party::CheckInvenForEnterStage()) return false;
    if (!HasStaminaFor(*m_Stage->tbl)) {
        OfferStaminaFor(*m_Stage->tbl);
        return false;
    }
    Party::MakeTempParty();
    Party::InitPartyFriend();
    // An entry reply that is already awaited stays the one to wait for.
    if (!IsAwaited(MessageOf<ENTER_STAGE_RES_S_TO_C>())) Await(eAnswer::WayOut); // unless he is let in
    Party::EnterBattle();
    return true;
}

}
