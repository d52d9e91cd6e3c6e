/*
 * Sends the toggles and the choice of the endless speed to NotBuiltYet(), while applying the speed
 * and setting the auto options do nothing.
 */
#include "battle/stage/Speed.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ApplyGameSpeed() {}
PENDING void Stage::SelectEndlessSpeed() { NotBuiltYet(); }
PENDING void Stage::ToggleBattleFast() { NotBuiltYet(); }
PENDING void Stage::ToggleBattleFastest() { NotBuiltYet(); }
PENDING void Stage::SetAutoSkill(bool) {}
PENDING void Stage::ToggleAutoSkill() { NotBuiltYet(); }
PENDING void Stage::SetAutoReplay() {}
PENDING void Stage::SetAutoReplayFalse() {}
