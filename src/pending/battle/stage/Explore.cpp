/*
 * Leaves exploring and the prologue unchanged on update; a cleared mission or an explore reply
 * calls NotBuiltYet().
 */
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Update_Explore() {}
PENDING void Stage::Update_Prologue() {}
PENDING void Stage::ProcMissionClear() { NotBuiltYet(); }
PENDING void Stage::RecvExploreEventRes(const EXPLORE_EVENT_RES_S_TO_C&) { NotBuiltYet(); }
