#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void CpUI_BattleArena_Preview::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_BattleArena_UserInfo::Show(bool bShow, eInfoType, int) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_BattleArena_Close_UserInfo() { NotBuiltYet(); }
PENDING void Cmd_BA_Move_UserProfile() { NotBuiltYet(); }
PENDING void Cmd_BA_Show_EnemyInfo(int) { NotBuiltYet(); }
PENDING void Cmd_BA_Show_PlayerInfo() { NotBuiltYet(); }
