/*
 * Turns a shot into its hit within the same call, with no bullet object in between. The single
 * FireBullet, the updates and the clean-up do nothing, and CheckMyBullet finds none.
 */
#include "battle/presentation/CpBullet.h"
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpBullet)

// Whatever is fired arrives at once.
PENDING void CpBullet::FireBullets(const CActResult& hit, std::string_view, float) {
    int nHitCntMax = hit.DmgInfo.byHitCntMax, nCurHit = hit.DmgInfo.byCurHit;
    // A result with a skill row goes out as a skill hit; without one it goes out as a plain
    // attack.
    if (hit.skillTbl)
        CUnit::ProcSendActSkillHit(hit.actor, hit.target, hit.bySkillIdx, hit.skillTbl, nHitCntMax, nCurHit);
    else
        CUnit::ProcSendActAttackHit(hit.actor, hit.target, nHitCntMax, nCurHit);
}
PENDING void CpBullet::FireBullet(const CActResult&, std::string_view, float, const Vec3&, const Vec3&) {}
PENDING Ref<CpBullet> CpBullet::CheckMyBullet(const Ref<CUnit>&) { return {}; }
PENDING void CpBullet::ClearAll() {}
PENDING void CpBullet::OnUpdate() {}
PENDING void CpBullet::OnDestroyed() {}
