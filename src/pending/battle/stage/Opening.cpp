/*
 * Plays no opening: starting or skipping does nothing, and the update answers false.
 */
#include "battle/stage/Opening.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::StartOpening() {}
PENDING bool Stage::Update_MeetEnemy_Opening() { return false; }
PENDING void Stage::ProcSkipOpening_Raid() {}
