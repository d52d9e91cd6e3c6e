#include "lobby/Book.h"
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
