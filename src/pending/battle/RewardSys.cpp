/*
 * Calls NotBuiltYet() to set up, begin or combine; End does nothing, with or without a Begin.
 */
#include "battle/RewardSys.h"
#include "pending/NotBuiltYet.h"

PENDING void RewardSys::Init() { NotBuiltYet(); }
PENDING void RewardSys::Begin(eType) { NotBuiltYet(); }
PENDING void RewardSys::End() {}
PENDING void RewardSys::Button_Combine(int) { NotBuiltYet(); }
