/*
 * Updates nothing for rewards; LoseTutorial calls NotBuiltYet() for any type.
 */
#include "battle/stage/Flow.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::Update_Reward() {}
PENDING void Stage::LoseTutorial(eLoseTutorialType) { NotBuiltYet(); }
