/*
 * Changes no camera: switching, animating and focusing return at once. Only ShowTspObject calls
 * NotBuiltYet(), and only when showing.
 */
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ChangeToExploreCamera() {}
PENDING void Stage::ChangeToBattleCamera() {}
PENDING void Stage::ChangeToAreaSkillCamera() {}
PENDING void Stage::ChangeFromAreaSkillToBattleCamera() {}
PENDING void Stage::ProcAnimateCamera_Takedown() {}
PENDING void Stage::ProcAnimateCamera_Takeoff() {}
// True on the first call already, so a caller that waits for it does not wait.
PENDING bool Stage::Update_SetMeetPos() { return true; }
PENDING void Stage::Update_AutoForcusOnBattle() {}
PENDING void Stage::Update_AutoForcusOnUnit(const Vec3&, float, bool) {}
PENDING void Stage::ShowTspObject(bool bShow) {
    if (bShow) NotBuiltYet();
}
