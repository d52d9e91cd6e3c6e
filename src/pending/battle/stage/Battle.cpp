/*
 * Runs a battle step that changes nothing: updates, timers, pauses and cooldown calls return at
 * once. Boss answers an empty reference, which callers must test before use, and IsLastStep
 * answers false.
 */
#include "battle/Stage.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Update_Battle() {}
PENDING void Stage::UpdateUI_Battle() {}
PENDING void Stage::EndlessDungeonTimer(bool, bool) {}
PENDING Ref<CUnit> Stage::Boss() { return {}; }
PENDING bool Stage::IsLastStep() { return false; }
PENDING void Stage::AllUnitPause(bool, float) {}
PENDING void Stage::Update_AllUnitPause() {}
PENDING void Stage::ProcGlobalSkillCooltime(eUnitType, float) {}
PENDING void Stage::SavePrevSkillCoolTimeForNetworkDelay() {}
PENDING void Stage::AdjustSkillCoolTimeForNetworkDelay() {}
