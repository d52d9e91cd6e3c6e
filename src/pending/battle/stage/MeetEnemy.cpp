/*
 * Does nothing on a meeting with enemies, so the stage stays as it was.
 */
#include "battle/stage/Flow.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Update_MeetEnemy() {}
