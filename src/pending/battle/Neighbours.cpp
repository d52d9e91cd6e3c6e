#include "arena/CpUI_BattleArenaUserInfo.h"
#include "modes/BattleRecord.h"
#include "modes/DefenseDungeon.h"
#include "pending/NotBuiltYet.h"

// What battles call of other features.

PENDING void BattleRecord::AddBattleRecordDamage(int, int) {}
PENDING int DefenseDungeon::DefenseSkillIdx(Row<CSkillData>) { return -1; }
PENDING void DefenseDungeon::InitDefenseSkillCoolTime() {}
PENDING void CpUI_BattleArenaUserInfo::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
