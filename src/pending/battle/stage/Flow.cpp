/*
 * Keeps no progress: both clear checks answer false, Update does nothing, and Init and
 * StageValidate call NotBuiltYet().
 */
#include "battle/Stage.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Init() { NotBuiltYet(); }
PENDING void Stage::Update() {}
PENDING bool Stage::CheckStageClear(std::string_view) { return false; }
PENDING bool Stage::CheckContentsClear(eStageType) { return false; }
PENDING bool Stage::StageValidate(eStageType) {
    NotBuiltYet();
    return false;
}
