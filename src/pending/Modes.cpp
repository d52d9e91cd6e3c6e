#include "battle/Stage.h"
#include "battle/stage/Replies.h"
#include "modes/BRMsg.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_Raid_Tutorial.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/DefenseDungeon.h"
#include "modes/Raid.h"
#include "modes/RaidMsg.h"
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "modes/SelectRaid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void BRMsg::RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void BattleRecord::RecvCreateBattleRoomRes(const CREATE_BATTLE_ROOM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv) {
    Stage::RecvEnterBattleRoomRes(recv);
}
PENDING void BattleRecord::RecvBattleRoomMsgRes(const BATTLE_ROOM_MSG_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBRUserDataRes(const BATTLE_ROOM_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBRInfoRes(const BATTLE_ROOM_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBattleRecordRewardRes(const BATTLE_RECORD_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::RecvBattleRecordAllRewardRes(const BATTLE_RECORD_ALL_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::RecvSummonHeroRes(const SUMMON_HERO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvResetSummonCountRes(const RESET_SUMMON_COUNT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvResetSummonCooldownRes(const RESET_SUMMON_COOL_DOWN_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::RecvResetSummonLevelRes(const RESET_SUMMON_LEVEL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvShowSummonRewardRes(const SHOW_SUMMON_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvReceiveSummonRewardRes(const RECEIVE_SUMMON_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void DefenseDungeon::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING Ref<CpUI_HallOfHeroes> CpUI_HallOfHeroes::Show(bool, eUIState) {
    NotBuiltYet();
    return {};
}

PENDING void Raid::RecvRaidSchedule(const RAID_INFO_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void RaidMsg::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void RaidWating::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Raid_Tutorial::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void RealTimeRaid::RecvEnterWait(const INDUN_ENTER_WAIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvMasterInfo(const INDUN_MASTER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::EnterRealTimeRaid(const INDUN_ENTER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::StartBattle(const INDUN_START_BATTLE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::LeaveDungeonRes(const INDUN_LEAVE_DUNGEON_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActMoveToPosRes(const ACT_MOVE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActActionRes(const ACT_ACTION_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActFireBulletRes(const ACT_FIRE_BULLET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void RealTimeRaid::LeaveDungeon() { NotBuiltYet(); }
PENDING void RealTimeRaid::EnterWaitRoom() { NotBuiltYet(); }
PENDING void RealTimeRaid::LockInputLevelButton(bool) { NotBuiltYet(); }
PENDING Task RealTimeRaid::CoUpdate() {
    NotBuiltYet();
    co_return;
}
PENDING void RealTimeRaid::Release() {}

PENDING void CpUI_RealTimeRaid::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void SelectRaid::Show(bool bShow, int, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void TrialTower::Show(bool bShow) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void BattleRecord::SendJoinBattleReq(std::int64_t) { NotBuiltYet(); }
PENDING void WantedSys::EnterWanted() { NotBuiltYet(); }
PENDING void WantedSys::RecvWantedInfoRes(const WANTEDINFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WantedSys::RecvWantedCntResetRes(const WANTED_COUNT_RESET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WantedSys::RecvWantedArrestedRes(const WANTED_ARRESTED_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WantedSys::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

static void Enter(eStageType type, eUI screen) {
    if (!Stage::TellIfClosed(type)) UIMgr::Show(screen);
}
PENDING void Cmd_ToWanted() { Enter(eStageType::Wanted, eUI::Wanted); }
PENDING void Cmd_BR_OpenBattleRecord(int) { Enter(eStageType::HallOfHeroes, eUI::BattleRecord); }
PENDING void Cmd_BR_ShowRecordInfo(int, const std::string&) { NotBuiltYet(); }
PENDING void Cmd_BR_RefreshBattleRecord() { NotBuiltYet(); }
PENDING void Cmd_BR_JoinBattle() { NotBuiltYet(); }
PENDING void Cmd_BR_Reward(int) { NotBuiltYet(); }
PENDING void Cmd_BR_AdditionalReward(int) { NotBuiltYet(); }
PENDING void Cmd_BR_RewardAll() { NotBuiltYet(); }
PENDING void Cmd_BR_OpenSummonInfo() { NotBuiltYet(); }
PENDING void Cmd_BR_SummonHero() { NotBuiltYet(); }
PENDING void Cmd_BR_ClickHero(int) { NotBuiltYet(); }
PENDING void Cmd_BR_ShowResetSummonCount() { NotBuiltYet(); }
PENDING void Cmd_BR_ShowResetSummonCooldown() { NotBuiltYet(); }
PENDING void Cmd_BR_ShowResetSummonLevel() { NotBuiltYet(); }
PENDING void Cmd_BR_ResetSummonCount() { NotBuiltYet(); }
PENDING void Cmd_BR_ResetSummonCooldown() { NotBuiltYet(); }
PENDING void Cmd_BR_ResetSummonLevel() { NotBuiltYet(); }
PENDING void Cmd_BR_ReceiveReward(int) { NotBuiltYet(); }
PENDING void Cmd_BR_ShowSummonHeroReward(int) { NotBuiltYet(); }
PENDING void Cmd_BR_RefreshSummonHeroReward() { NotBuiltYet(); }

PENDING void Cmd_EnterRaid(const std::string&) { NotBuiltYet(); }
PENDING void Cmd_UseRaidObject(int) { NotBuiltYet(); }
PENDING void Cmd_RD_Select_Raid() { Enter(eStageType::Raid, eUI::SelectRaid); }
PENDING void Cmd_RD_SelectRTimeRaid_Stage(int) { NotBuiltYet(); }
PENDING void Cmd_RD_EnterWait() { NotBuiltYet(); }
PENDING void Cmd_RD_Invite_Win(int) { NotBuiltYet(); }
PENDING void Cmd_RD_ResetRealRaidCnt() { NotBuiltYet(); }
PENDING void Cmd_ToTrialTower() { Enter(eStageType::TrialTower, eUI::TrialTower); }
PENDING void Cmd_TrialTowerUp() { NotBuiltYet(); }
PENDING void Cmd_TrialTowerDown() { NotBuiltYet(); }
PENDING void Cmd_TrialTowerSelect(int) { NotBuiltYet(); }
PENDING void Cmd_TrialModeSelect(int) { NotBuiltYet(); }
PENDING void Cmd_WT_EnterWanted(int) { NotBuiltYet(); }
PENDING void Cmd_WT_InitRemainCnt() { NotBuiltYet(); }
PENDING void Cmd_DD_Open() { Enter(eStageType::DefenseDungeon, eUI::DefenseDungeon); }
PENDING void Cmd_DD_Enter() { NotBuiltYet(); }
PENDING void Cmd_DD_Select(int) { NotBuiltYet(); }

PENDING bool TrialTower::TrialEnterCheck(Row<CStageData>) { return true; }
PENDING bool TrialTower::TrialEnterCheck(std::int64_t) { return true; }
PENDING void TrialTower::Enter_Party_TrialTower() { NotBuiltYet(); }
PENDING std::string TrialTower::TrialConditionString() { return {}; }
PENDING std::string DefenseDungeon::DefenseStageIdx() { return "00"; }
