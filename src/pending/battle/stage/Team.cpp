/*
 * Creates and resets no team; showing head info for all units or for allies calls NotBuiltYet(),
 * and hiding does nothing.
 */
#include "battle/stage/Director.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ProcCreateMyTeam() {}
PENDING void Stage::ProcCreateTutorialTeam() {}
PENDING void Stage::ProcCreateRealRaidTeam() {}
PENDING void Stage::ProcResetMyTeam() {}
PENDING void Stage::ShowHeadInfo_AllUnit(bool bShow, bool, bool, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Stage::ShowHeadInfo_Ally(bool bShow, bool, bool, bool) {
    if (bShow) NotBuiltYet();
}
