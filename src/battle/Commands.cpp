/*
 * Turns the presses of buttons into calls to the stage, the party, the rewards and the windows. A
 * command checks at most whether the press counts just now and then hands it on; the work itself
 * is done in the modules that it calls. The ways out mostly run through Leave, which goes to the
 * lobby when the stage turns the request down. The speed of the clock is shared by the whole game,
 * so the ways out that can start from the pause set it back to 1 as well.
 */
#include "ui/commands/Commands.h"
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleEndless.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/RewardSys.h"
#include "battle/Statistics.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Opening.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "modes/Labyrinth.h"
#include "modes/RealTimeRaid.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/User.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "store/Package.h"
#include "ui/CenterMsg.h"
#include "ui/MsgBox.h"

// The buttons of the battlefield, of its options and of the result.

namespace {

// Whatever can't be left by the server's leave is left all the same.
void Leave(eStageLeaveType type) {
    // A true result means that the stage sees to the way out itself, so nothing more may be done
    // here.
    if (!Stage::SendLeaveStage(type)) Cmd_ToLobby();
}

// The options had stopped the time.
void LeaveAndGoOn(eStageLeaveType type) {
    // The speed is set back whether the leave was sent or ended in the lobby; with a scale of 0
    // left behind, whatever comes next would stand still.
    Leave(type);
    Clock::SetScale(1);
}

// Both speed buttons pass their own switch in here, so that they share one refusal: the message is
// shown and the switch is never called.
void Toggle(void (*speed)()) {
    eStageType type = Stage::StageType();
    if (type == eStageType::CNT || type == eStageType::BattleArena)
        return CenterMsg::Show(KW::Get("STR_BATTLEARENA_38_1"));
    speed();
}

// Whoever leaves these stages early gets an offer less.
void DropPackageOffer() {
    constexpr std::string_view offering[] = {"Stage1009", "Stage1004", "Stage2009"};
    // The arena is ruled out first, and the row of the stage is then not read at all. For other
    // types m_Stage must be set.
    bool bOffers = Stage::StageType() != eStageType::BattleArena &&
                   std::ranges::find(offering, Stage::m_Stage->tbl->Code) != std::end(offering);
    List<int>& rQueue = Package::m_PackageQueue;
    // One offer goes, the one at the front; an empty queue has no first entry to erase, hence the
    // check.
    if (bOffers && !rQueue.empty()) rQueue.erase(rQueue.begin());
}

// The kind of stage decides which leave is asked for. A guild raid doesn't use Leave, because its
// way out after a refusal is the guild's lobby and not the general one.
void LeaveByOptions() {
    switch (Stage::StageType()) {
    case eStageType::RealTimeRaid:
        RealTimeRaid::LeaveDungeon();
        CenterMsg::Close();
        return Leave(eStageLeaveType::Default);
    case eStageType::GuildRaid:
        if (!Stage::SendLeaveStage(eStageLeaveType::GuildRaid)) Cmd_GD_Return_Lobby();
        return;
    case eStageType::Raid: return Leave(eStageLeaveType::RaidInfo);
    default: return Leave(eStageLeaveType::Default);
    }
}

// Only a party screen that was opened for the labyrinth can forbid it, until the labyrinth is
// cleared; from other screens it is allowed.
bool IsReplayAllowed() {
    return CpUI_Party::UIState != CpUI_Party::eState::EnterLabyrinth || Labyrinth::IsCleared();
}

}

// The way

void Cmd_EnterMission(int nIdx, int) { Stage::ProcEnterStage(nIdx); }

void Cmd_EnterRaid(const std::string& strArea) { Stage::EnterRaid(strArea); }

void Cmd_ToExplore() {
    // The rewards are ended before the state changes to exploring.
    RewardSys::End();
    Stage::ProcChangeState(Stage::eState::Explore);
}

void Cmd_EndBattle() { Stage::ProcEndBattle(false); }

void Cmd_CloseReward() {
    CpDebug::Log("Cmd_CloseReward");
    // People have spoken of a quest after a battle, and the way that the player chose there is still to go.
    if (Quest::m_CurCompleteMentQuest) return Quest::ProcPopupClose();
    RewardSys::End();
}

void Cmd_MissionEnd() { SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0); }

// The fight

void Cmd_Toggle_Battle_Fast() { Toggle(Stage::ToggleBattleFast); }
void Cmd_Toggle_Battle_Fastest() { Toggle(Stage::ToggleBattleFastest); }
void Cmd_Toggle_Battle_Auto() { Stage::ToggleAutoSkill(); }
void Cmd_BT_SpeedUp() { Stage::SelectEndlessSpeed(); }

// While the tooltip is open, a press only closes it and no skill is reserved.
void Cmd_UseSkill(int nUnit, int nSkill) {
    if (CpUI_Battle::IsShowToolTip()) return CpUI_Battle::ShowToolTip(false);
    // The flag is read and cleared in one step: the release that belongs to a tooltip is swallowed
    // once, and the next press reserves the skill again.
    if (!std::exchange(CpUI_Battle::m_bOnRelease_Tooltip, false)) Stage::ReserveSkillStart(nUnit, nSkill);
}
void Cmd_ReleaseSkillReserve() { Stage::ReleaseSkillReserve(); }

void Cmd_Use_SpecialCombo() {
    auto stands = [](const Ref<CUnit>& enemy) { return enemy->CanBattle(); };
    // With no enemies in the list any_of gives false, so the combo can't be spent between two
    // fights either.
    if (Stage::IsBattleState() && std::ranges::any_of(UnitMgr::Enemies(), stands)) Stage::Use_SkillCombo();
}

void Cmd_UseRaidObject(int nObject) { Stage::ProcUseRaidObject(nObject); }
void Cmd_BT_AllSelect() {
    // One button does both: it unselects when all are selected and selects all in any other case.
    Stage::m_eSelectUnit == Stage::eSelectUnit::All ? Stage::ProcUnselectAllAlly()
                                                    : Stage::ProcSelectAllAlly();
}
void Cmd_BA_CloseDefeceInfo() { CpUI_Battle::CloseDefenceInfo(); }
void Cmd_BT_ChangeCamera() { Stage::ProcChangeBattleCamera(); }
void Cmd_BT_SkipRaidOpenning() { Stage::ProcSkipOpening_Raid(); }

void Cmd_OpenStatistics(int nPage) { Statistics::Show(true, nPage); }
void Cmd_CloseStatistics() { Statistics::Show(false, 0); }

// The parties of the endless dungeon

void Cmd_ED_ShowSelectParty() { UIMgr::Show(eUI::Battle, CpUI_Battle::eUIState::SelectEndlessDungeonParty); }
void Cmd_ED_RetryBattle() { CpUI_BattleEndless::Show(false); }
void Cmd_ED_Giveup() { CpUI_BattleEndless::GiveUp(); }
void Cmd_ED_Leave() {
    CpUI_BattleEndless::Show(false);
    Cmd_ED_OpenEndlessDungeonInfo(0);
}

// Again and again by itself

void Cmd_Toggle_Auto_RePlay() { Stage::SetAutoReplay(); }

void Cmd_Set_Auto_Replay_False() {
    MsgBox::Close();
    Stage::SetAutoReplayFalse();
}

void Cmd_Proc_Auto_RePlay() {
    // The check comes before the switch, so a refusal leaves bAutoReplay as it was.
    if (!IsReplayAllowed())
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_AUTO_02"), KW::Get("STR_AUTO_01"));
    // If repeating was on, this press turns it off and stops the entry that was to come. If it was
    // off, writing false changes nothing and the press goes on to start the repeating below.
    if (std::exchange(User::bAutoReplay, false)) {
        Party::StopReEnter();
        if (CpUI_Party::m_This) CpUI_Party::m_This->UpdateUI();
        return;
    }
    // The endless dungeon needs its temporary party before RepeatBattle runs.
    if (CpUI_Party::UIState == CpUI_Party::eState::EnterEndlessDungeon) Party::MakeTempParty();
    Party::RepeatBattle();
}

// The options

void Cmd_Battle_Pause(int nValue) {
    // While the reward is shown the options can't be opened, but options that are open already can
    // still be closed. A value of 0 closes them, any other opens them.
    if (Stage::m_eState != Stage::eState::Reward || CpUI_BattleOption::IsShow())
        CpUI_BattleOption::Show(nValue != 0, true);
}

void Cmd_SC_Option_ToWorld() {
    if (Tutorial::m_bStoryTutorial) return Tutorial::EndStory();
    if (Stage::StageType() == eStageType::CNT) return LeaveAndGoOn(eStageLeaveType::Default);
    // This reads the current stage, so it has to come before the leave is sent.
    DropPackageOffer();
    LeaveByOptions();
    Clock::SetScale(1);
    // Leaving by hand also ends the repeating. The two early returns above don't come this far and
    // leave the flag alone.
    User::bAutoReplay = false;
}

// The result

void Cmd_SC_ToLobby() { LeaveAndGoOn(eStageLeaveType::ToLobby); }
void Cmd_SC_ToWorld() { LeaveAndGoOn(eStageLeaveType::ToWorld); }
void Cmd_SC_GoToNextStage() { Leave(eStageLeaveType::EnterNextStage); }
void Cmd_SC_ToGuildRaid() { Leave(eStageLeaveType::GuildRaid); }

void Cmd_SC_BattleList(int) { Leave(eStageLeaveType::BattleList); }

void Cmd_SC_ExploreContinue() {
    if (!Stage::ProcReenterCurStage()) Cmd_ToLobby();
}
void Cmd_SC_GoToNextFloor() {
    // Only a refusal leads to the lobby; whatever else comes back is left to the stage.
    if (Stage::ProcEnterNextFloor() == Stage::eNextFloor::Refused) Cmd_ToLobby();
}
void Cmd_SC_Continue() { Stage::ProcContinue(); }

void Cmd_SC_ButtonCombine(int nKind, int) {
    RewardSys::Button_Combine(nKind);
    Tutorial::EnterAfterTutorial();
}

void Cmd_SC_StageMaxLvReward() {
    // The stage is checked first because the second test reads its row. The request is sent only
    // when the party's check of the inventory passes.
    if (Stage::m_Stage && Party::CheckInvenForStageMaxReward(Stage::m_Stage->tbl))
        Stage::SendStageLvMaxRewardReq();
}

void Cmd_BF_ToMoveUI(int nSlot) { Stage::MoveToUI(nSlot); }
