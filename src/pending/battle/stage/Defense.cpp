/*
 * Sets up no regeneration point and answers false for it; defence skills and raid objects have no
 * effect.
 */
#include "battle/stage/Defense.h"
#include "pending/NotBuiltYet.h"

PENDING bool Stage::InitRegenPoint() { return false; }
PENDING void Stage::Update_RegenPoint() {}
PENDING void Stage::UseDefenseSkill(Row<CSkillData>) {}
PENDING void Stage::ProcUseRaidObject(int) {}
