/*
 * Takes no input, answering false, and keeps no selection to add to or clear.
 */
#include "battle/Stage.h"
#include "battle/stage/SkillReserve.h"
#include "pending/NotBuiltYet.h"

PENDING bool Stage::ProcInput() { return false; }
PENDING void Stage::ProcSelectAllAlly() {}
PENDING void Stage::ProcUnselectAllAlly() {}
PENDING void Stage::ClearSelection() {}
