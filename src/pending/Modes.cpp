#include "battle/Stage.h"
#include "battle/stage/Replies.h"
#include "modes/BRMsg.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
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

PENDING void Cmd_ToLabyrinth() { Enter(eStageType::Labyrinth, eUI::Labyrinth); }
PENDING void Cmd_ToEventDungeon() { UIMgr::Show(eUI::EventDungeon); }

PENDING void Labyrinth::CheckNeedSendClearData() { NotBuiltYet(); }
PENDING void Labyrinth::Enter_Party_Labyrinth() { NotBuiltYet(); }
PENDING void EventDungeonMgr::Enter_Party_EventDungeon() { NotBuiltYet(); }
