/*
 * Applies no act effect: the damage info comes back as it was passed in.
 */
#include "battle/server/Judgement.h"
#include "pending/NotBuiltYet.h"

PENDING void ClientBattleSys::ProcActEff(const Ref<CUnit>&, const Ref<CUnit>&, int, Row<CSkillData>,
                                         const ACT_EFFECT&, DMG_INFO&) {}
