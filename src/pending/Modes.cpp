#include "battle/Stage.h"
#include "battle/stage/Replies.h"
#include "modes/BRMsg.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_Raid_Tutorial.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "modes/Raid.h"
#include "modes/RaidMsg.h"
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "modes/SelectRaid.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText() { NotBuiltYet(); }
PENDING void CpUI_Area_EndlessDungeon::UpdateUI() { NotBuiltYet(); }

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

PENDING void EndlessDungeon::CreateEndlessDungeonObject(const Ref<CpSceneObject>&) { NotBuiltYet(); }
PENDING void EndlessDungeon::ActiveObject(eObjectAniType) {}
PENDING void
EndlessDungeon::RecvTotalEndlessDungeonRankInfoRes(const TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void
EndlessDungeon::RecvFriendEndlessDungeonRankInfoRes(const FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void
EndlessDungeon::RecvReceiveEndlessDungeonRewardRes(const RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void EndlessDungeon::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void EventDungeonMgr::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING Ref<CpUI_HallOfHeroes> CpUI_HallOfHeroes::Show(bool, eUIState) {
    NotBuiltYet();
    return {};
}

PENDING void Labyrinth::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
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

PENDING void BattleRecord::SendJoinBattleReq(std::int64_t) { NotBuiltYet(); }

static void Enter(eStageType type, eUI screen) {
    if (!Stage::TellIfClosed(type)) UIMgr::Show(screen);
}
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
PENDING void Cmd_ED_OpenEndlessDungeonInfo(int) { Enter(eStageType::EndlessDungeon, eUI::EndlessDungeon); }
PENDING void Cmd_ED_ReceiveReward() { NotBuiltYet(); }
PENDING void EndlessDungeon::SendVisitUserReq(int) { NotBuiltYet(); }

PENDING void Cmd_EnterRaid(const std::string&) { NotBuiltYet(); }
PENDING void Cmd_UseRaidObject(int) { NotBuiltYet(); }
PENDING void Cmd_RD_Select_Raid() { Enter(eStageType::Raid, eUI::SelectRaid); }
PENDING void Cmd_RD_SelectRTimeRaid_Stage(int) { NotBuiltYet(); }
PENDING void Cmd_RD_EnterWait() { NotBuiltYet(); }
PENDING void Cmd_RD_Invite_Win(int) { NotBuiltYet(); }
PENDING void Cmd_RD_ResetRealRaidCnt() { NotBuiltYet(); }
PENDING void Cmd_ToLabyrinth() { Enter(eStageType::Labyrinth, eUI::Labyrinth); }
PENDING void Cmd_ToEventDungeon() { UIMgr::Show(eUI::EventDungeon); }

PENDING void Labyrinth::CheckNeedSendClearData() { NotBuiltYet(); }
PENDING void Labyrinth::Enter_Party_Labyrinth() { NotBuiltYet(); }
PENDING void EventDungeonMgr::Enter_Party_EventDungeon() { NotBuiltYet(); }
