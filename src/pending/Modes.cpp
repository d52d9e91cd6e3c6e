#include "battle/Stage.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText() { NotBuiltYet(); }
PENDING void CpUI_Area_EndlessDungeon::UpdateUI() { NotBuiltYet(); }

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

PENDING void Labyrinth::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}

static void Enter(eStageType type, eUI screen) {
    if (!Stage::TellIfClosed(type)) UIMgr::Show(screen);
}
PENDING void Cmd_ED_OpenEndlessDungeonInfo(int) { Enter(eStageType::EndlessDungeon, eUI::EndlessDungeon); }
PENDING void Cmd_ED_ReceiveReward() { NotBuiltYet(); }
PENDING void EndlessDungeon::SendVisitUserReq(int) { NotBuiltYet(); }

PENDING void Cmd_ToLabyrinth() { Enter(eStageType::Labyrinth, eUI::Labyrinth); }
PENDING void Cmd_ToEventDungeon() { UIMgr::Show(eUI::EventDungeon); }

PENDING void Labyrinth::CheckNeedSendClearData() { NotBuiltYet(); }
PENDING void Labyrinth::Enter_Party_Labyrinth() { NotBuiltYet(); }
PENDING void EventDungeonMgr::Enter_Party_EventDungeon() { NotBuiltYet(); }
