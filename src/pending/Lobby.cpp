#include "lobby/Book.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_VipInfo.h"
#include "lobby/UserProfile.h"
#include "lobby/VipInfo.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void Book::RecvCanBuyUnit(const BUY_UNIT_CAN_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Book::RecvBuyUnit(const BUY_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Book::Show(bool bShow, int, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Book::Init() { NotBuiltYet(); }

PENDING void CpUI_Lobby::UpdatePanel_Pos(eOpenIcon) { NotBuiltYet(); }
PENDING void CpUI_Lobby::Open_EnableIcon(eOpenIcon) { NotBuiltYet(); }

PENDING void UserProfile::RecvUpdateComment(const UPDATE_COMMENT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UserProfile::RecvUpdateLeaderUnitRes(const LEADER_UNIT_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UserProfile::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void UserProfile::Init() { NotBuiltYet(); }

PENDING void CpUI_VipInfo::UpdateUI() { NotBuiltYet(); }

PENDING void VipInfo::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_AC_CloseAttendance(int) { NotBuiltYet(); }
PENDING void Cmd_AC_OpenAttendance(int) { NotBuiltYet(); }
PENDING void Cmd_TT_Skip() { NotBuiltYet(); }
PENDING void Cmd_QU_OpenQuest(int) { NotBuiltYet(); }
PENDING void Cmd_QU_CloseQuest() { NotBuiltYet(); }
PENDING void Cmd_QU_ClickTab(int) { NotBuiltYet(); }
PENDING void Cmd_QU_ProcReward(int) { NotBuiltYet(); }
PENDING void Cmd_QU_CloseQuestInfo() { NotBuiltYet(); }
PENDING void Cmd_QU_OpenQuestMent() { NotBuiltYet(); }
PENDING void Cmd_QU_RequestStoryQuest() { NotBuiltYet(); }
PENDING void Cmd_QU_PopupClose() { NotBuiltYet(); }
PENDING void Cmd_QU_StartQuestInfo() { NotBuiltYet(); }
PENDING void Cmd_QU_QuestEnd() { NotBuiltYet(); }
PENDING void Cmd_QU_QuestNavi(int) { NotBuiltYet(); }
PENDING void Cmd_QU_BuyLvUpPackage() { NotBuiltYet(); }
PENDING void Cmd_MU_OpenMission() { NotBuiltYet(); }
PENDING void Cmd_MU_MissionClose() { NotBuiltYet(); }
PENDING void Cmd_MU_TabBtn(int) { NotBuiltYet(); }
PENDING void Cmd_MU_ChangePage(int) { NotBuiltYet(); }
PENDING void Cmd_MU_OpenProc(int) { NotBuiltYet(); }
PENDING void Cmd_Mu_GetReward(int) { NotBuiltYet(); }
PENDING void Cmd_MU_GoBtn() { NotBuiltYet(); }
PENDING void Cmd_EQ_OpenEventQuest() { NotBuiltYet(); }
PENDING void Cmd_EQ_CloseEventQuest() { NotBuiltYet(); }
PENDING void Cmd_EQ_LeftSlot(int) { NotBuiltYet(); }
PENDING void Cmd_ProcTutorial() { NotBuiltYet(); }
PENDING void Cmd_OpeningTutorial() { NotBuiltYet(); }
PENDING void Cmd_Event_ProcTutorial() { NotBuiltYet(); }
PENDING void Cmd_GlacemoorTutorial(int) { NotBuiltYet(); }
PENDING void Cmd_TT_ShowToolTip(Ref<Object>, int) { NotBuiltYet(); }
PENDING void Cmd_BK_Open(int) { NotBuiltYet(); }
PENDING void Cmd_BK_Sort(int) { NotBuiltYet(); }
PENDING void Cmd_BK_Tap(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickUnit(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickPet(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickClose_Unit() { NotBuiltYet(); }
PENDING void Cmd_BK_ClickGrade(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickLevel(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickNext(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickSkillLevel(int, int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickItem(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickCard(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickGrade_Card(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickNext_Card(int) { NotBuiltYet(); }
PENDING void Cmd_BK_ClickClose_MakeInfo() { NotBuiltYet(); }
PENDING void Cmd_BK_SendCanBuyUnit() { NotBuiltYet(); }
PENDING void Cmd_BK_SendBuyUnit() { NotBuiltYet(); }
PENDING void Cmd_BK_ClickGrade_SoulStone(int) { NotBuiltYet(); }
PENDING void Cmd_VIP_Info_Open() { NotBuiltYet(); }
PENDING void Cmd_VIP_Info_Next(int) { NotBuiltYet(); }
PENDING void Cmd_VIP_Buff_Open() { NotBuiltYet(); }
PENDING void Cmd_VIP_Reward() { NotBuiltYet(); }
