#pragma once

#include "battle/units/CActResult.h"

// The mission that a stage can have beside winning it, such as to lose nobody or to use no special skill.

namespace PerfectClear {

// With each stage that is entered.
void Init();
// Somebody begins a skill or kills the boss; nobody: the battle is over.
void UpdatePerfectClear(const Ref<CUnit>& actor, eActResultType type, bool bKillBoss);
bool IsPerfectClear();

}
