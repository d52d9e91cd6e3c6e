/*
 * Turns the result of an attack or skill into bullets, moves them frame by frame and hands their
 * hits on when they reach somebody. FireBullets works out how many shots there are, aims each, has
 * FireBullet build it and reports it. OnUpdate then runs two states: in Move, Update_Move flies
 * the bullet or lets it wait until Arrive switches to Hit; in Hit, Update_Hit spends the stored
 * results one after another and ends the bullet. Built bullets stand in m_aBulletList until
 * OnDestroyed or ClearAll takes them out, which lets CheckMyBullet find what a unit still has
 * under way.
 */
#include "battle/presentation/CpBullet.h"

#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "battle/units/SkillSys.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "platform/base/Random.h"
#include "platform/tasks/Clock.h"

REGISTER(CpBullet)

namespace {

List<Ref<CpBullet>> m_aBulletList; // in the order in which they were fired

// The numbers of a skill's nBulletFireType.
enum class eFirePattern { To90, To120, ToCircle, ToTwoCircle, ToRandomPos, ToTargetPos, CNT };

using eTargetType = CpBullet::eTargetType;
// A number outside the enum counts as ToTarget, so the code below doesn't meet a type without a
// name.
eTargetType TypeOf(const CSkillData& skill) {
    bool bKnown = skill.nBulletType >= 0 && skill.nBulletType < static_cast<int>(eTargetType::CNT);
    return bKnown ? static_cast<eTargetType>(skill.nBulletType) : eTargetType::ToTarget;
}
bool Lies(eTargetType type) { return type == eTargetType::TimeBomb || type == eTargetType::Trap; }

Vec3 OnGround(const Vec3& pos) { return {pos.x, 0, pos.z}; }
Vec3 Turned(const Vec3& dir, float fDegrees) { return FromAngles({0, fDegrees, 0}) * dir; }

Vec3 MiddleOf(const Ref<CUnit>& unit) {
    return unit->m_ActCtrl && unit->m_ActCtrl->Dummy_Center ? unit->m_ActCtrl->Dummy_Center->WorldPosition()
                                                            : unit->Position();
}
Vec3 MuzzleOf(const Ref<CUnit>& unit) {
    return unit->m_ActCtrl && unit->m_ActCtrl->Dummy_Fire ? unit->m_ActCtrl->Dummy_Fire->WorldPosition()
                                                          : unit->Position();
}

// Only ToDirection, TimeBomb and Trap can bring several: nBulletCnt 5 gives five traps, but just
// one with ToTargetPos, where all would lie on the same spot. A count of 0 still gives one shot.
int CountShots(const CSkillData& skill) {
    bool bVolley = TypeOf(skill) == eTargetType::ToDirection || Lies(TypeOf(skill));
    bool bOne = skill.nBulletFireType == static_cast<int>(eFirePattern::ToTargetPos);
    return bVolley && !bOne ? std::max(skill.nBulletCnt, 1) : 1;
}

struct Shot {
    Vec3 vPos{0}, vDir{0};
};

// The i-th of n shots.
Shot Aim(const CActResult& result, const CSkillData& skill, int i, int n) {
    Shot shot;
    auto pattern = static_cast<eFirePattern>(skill.nBulletFireType);
    Vec3 ahead = Normalized(OnGround(result.actor->Forward()));
    // The share stays below 1, so a full circle doesn't get two shots in one direction: four shots
    // with ToCircle turn by 0, 90, 180 and 270 degrees.
    float fShare = static_cast<float>(i) / static_cast<float>(n);
    if (pattern == eFirePattern::ToRandomPos) {
        shot.vDir = Turned(ahead, Random::Between(0.0f, 360.0f));
        shot.vPos =
            OnGround(result.actor->Position()) + shot.vDir * Random::Between(0.0f, skill.fBulletDistance);
    }
    if (pattern == eFirePattern::ToTargetPos && result.target)
        shot.vPos = OnGround(result.target->Position());
    if (TypeOf(skill) == eTargetType::ToDirection)
        shot.vDir = pattern == eFirePattern::To90       ? Turned(ahead, 90 * fShare - 45)
                    : pattern == eFirePattern::To120    ? Turned(ahead, 120 * fShare - 60)
                    : pattern == eFirePattern::ToCircle ? Turned(ahead, 360 * fShare)
                                                        : ahead;
    // Aimed once, at firing; the bullet doesn't follow its target afterwards. Flattened, so it
    // keeps the height at which it started.
    if (TypeOf(skill) == eTargetType::ToTargetDirection && result.target)
        shot.vDir = Normalized(OnGround(MiddleOf(result.target) - MuzzleOf(result.actor)));
    return shot;
}

// To the other players of a raid.
void Report(const CActResult& result, const Shot& shot) {
    ACT_FIRE_BULLET_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(result.actor);
    req.byTargetIdx = GetActorIdx(result.target);
    req.byHitCntMax = result.DmgInfo.byHitCntMax;
    req.byCurHit = result.DmgInfo.byCurHit;
    req.bySkillIdx = result.bySkillIdx;
    for (int i = 0; i < 3; ++i) {
        req.aPos[i] = shot.vPos[i];
        req.aDir[i] = shot.vDir[i];
    }
    SendAction(result.actor, req);
}

}

void CpBullet::FireBullets(const CActResult& actResult, std::string_view code, float fSpeed) {
    // A plain attack has no skill row; default data lets it go through the same counting and
    // aiming.
    static const CSkillData blow;
    if (!IsKnown(actResult.actor)) return;
    const CSkillData& skill = actResult.skillTbl ? *actResult.skillTbl : blow;
    int nShots = CountShots(skill);
    for (int i = 0; i < nShots; ++i) {
        // Random aims are drawn once and handed to both calls below, so what is reported is the
        // bullet that was built. FireBullet itself doesn't report, or a bullet told by another
        // player would be sent round again.
        Shot shot = Aim(actResult, skill, i, nShots);
        FireBullet(actResult, code, fSpeed, shot.vPos, shot.vDir);
        Report(actResult, shot);
    }
}

void CpBullet::FireBullet(const CActResult& actResult, std::string_view strEffect, float fSpeed,
                          const Vec3& vPos, const Vec3& vDir) {
    const Ref<CUnit>& actor = actResult.actor;
    Row<CSkillData> skill = actResult.skillTbl;
    eTargetType type = skill ? TypeOf(*skill) : eTargetType::ToTarget;
    Ref<Object> muzzle = actor->m_ActCtrl ? actor->m_ActCtrl->Dummy_Fire : actor->m_GameObject;
    bool bLies = Lies(type);
    // TimeBomb and Trap appear at vPos. The others leave from the muzzle and need vPos only when
    // there is neither an effect nor a muzzle.
    Ref<CpEffectCtrl> effect =
        bLies ? EffectMgr::CreateEffect(strEffect, vPos) : EffectMgr::CreateBulletEffect(strEffect, muzzle);
    if (!effect) { // what nobody sees still hits
        effect = Object::Make("Bullet")->Add<CpEffectCtrl>();
        effect->Owner().SetPosition(bLies || !muzzle ? vPos : muzzle->WorldPosition());
    }
    effect->bLoop = true; // it ends when it has hit
    // Otherwise CpEffectCtrl could keep putting the object back at its TargetPos while this class
    // moves it.
    effect->bUpdatePosition = false;
    Object& object = effect->Owner();
    if (!bLies && actor->m_GameObject) object.SetScale(actor->m_GameObject->Scale());

    // The effect may already carry a CpBullet with its own delays and hit count; one added here
    // has the defaults, thus a single hit.
    Ref<CpBullet> bullet = object.GetOrAdd<CpBullet>();
    CActResult hit = actResult;
    // One entry for each hit of this bullet, and a total raised to match: byHitCntMax 2 with
    // m_nHitCnt 3 gives 6 in each of three entries. The clamp keeps the product within a byte.
    // With m_nHitCnt 0 the list stays empty.
    hit.DmgInfo.byHitCntMax = static_cast<std::uint8_t>(
        std::clamp(hit.DmgInfo.byHitCntMax * std::max(bullet->m_nHitCnt, 1), 0, 255));
    bullet->m_ActResultList.assign(static_cast<std::size_t>(std::max(bullet->m_nHitCnt, 0)), hit);
    bullet->m_Unit = actor;
    bullet->m_SkillTbl = skill;
    bullet->m_fSpeed = fSpeed;
    bullet->m_eTargetType = type;
    bullet->m_vDir = Normalized(vDir);
    if (skill && skill->fBulletDestroyTime > 0)
        bullet->m_fDestroyTime = Clock::Time() + skill->fBulletDestroyTime;
    if (bullet->m_Style == eStyle::OnTheLand) object.SetWorldPosition(OnGround(object.WorldPosition()));
    SoundMgr::PlayGameEffectSound(skill ? skill->bulletSound : actor->Tbl()->BulletFireSound);
    m_aBulletList.push_back(bullet);
}

// A bullet whose results are used up is passed over, even while it waits for its end. One that
// pierces keeps its result while it flies, so it is found for as long as it is in the list.
Ref<CpBullet> CpBullet::CheckMyBullet(const Ref<CUnit>& unit) {
    for (const Ref<CpBullet>& bullet : m_aBulletList)
        if (bullet && bullet->NextHit() && bullet->NextHit()->actor == unit) return bullet;
    return {};
}

void CpBullet::ClearAll() {
    // The list is emptied before the loop, so OnDestroyed can erase from it without disturbing
    // what is being walked through.
    for (const Ref<CpBullet>& bullet : std::exchange(m_aBulletList, {}))
        if (bullet) Destroy(Ref<Object>(&bullet->Owner()));
}

void CpBullet::OnDestroyed() {
    std::erase_if(m_aBulletList,
                  [&](const Ref<CpBullet>& bullet) { return !bullet || bullet.Get() == this; });
}

void CpBullet::OnUpdate() {
    constexpr float LongestFlight = 10;
    // Without a unit FireBullet hasn't set it up, and there is nothing to move or hit with.
    if (!m_Unit) return;
    float fDistance = m_SkillTbl ? m_SkillTbl->fBulletDistance : 0;
    // A bullet with neither a time nor a distance would fly on for ever if it met nobody. Begun at
    // game time 30, it ends at 40.
    if (m_fDestroyTime == 0 && fDistance <= 0) m_fDestroyTime = Clock::Time() + LongestFlight;
    // Two separate checks, not an else: a bullet that arrives in Update_Move can do its first hit
    // in the same frame. Either call may also destroy it, hence the check after them.
    if (m_eState == eMoveState::Move) Update_Move();
    if (m_eState == eMoveState::Hit) Update_Hit();
    if (IsGone() || Owner().IsGone()) return;
    if (fDistance > 0 && m_fCurMoveDist > fDistance) return End();
    if (m_fDestroyTime == 0 || Clock::Time() < m_fDestroyTime) return;
    // This is the only place where a TimeBomb hits. A Trap that has already gone off has no
    // results left, so IsReached turns everybody down.
    if (Lies(m_eTargetType)) HitWhoIsThere(true);
    End();
}

bool CpBullet::IsReached(CUnit& unit) const {
    // m_aHitted keeps a piercing bullet from hitting the same unit again in each frame in which
    // they touch.
    if (!unit.m_bValid || !unit.CanBattle() || m_aHitted.Contains(&unit) || m_ActResultList.empty())
        return false;
    bool bTarget =
        m_SkillTbl ? SkillSys::IsValidSkillTarget(m_Unit, &unit, m_SkillTbl) : m_Unit->CanAttackTarget(&unit);
    float fRadius = m_SkillTbl ? m_SkillTbl->fBulletSize : 0;
    return bTarget && CUnit::Distance(Owner().WorldPosition(), &unit) <= fRadius;
}

// The first one, or everybody; false when nobody is there.
bool CpBullet::HitWhoIsThere(bool bAll) {
    bool bHit = false;
    // Walks through a copy, so a hit that changes the list of units can't upset the loop. The
    // front result is copied too and stays in the list: everybody hit gets the same one with
    // himself as target.
    for (const Ref<CUnit>& unit : List(UnitMgr::Units())) {
        if (!IsReached(*unit)) continue;
        CActResult result = m_ActResultList.front();
        result.target = unit;
        m_aHitted.push_back(unit);
        ProcBulletHit(result);
        bHit = true;
        if (!bAll) break;
    }
    return bHit;
}

void CpBullet::Update_Move() {
    Vec3 pos = Owner().WorldPosition();
    switch (m_eTargetType) {
    case eTargetType::TimeBomb: return;
    case eTargetType::Trap:
        if (HitWhoIsThere(true)) {
            // The hits are done already. Cleared before Arrive, which counts what is left;
            // otherwise Update_Hit would deal them again to the target of the firing.
            m_ActResultList.clear();
            Arrive(pos);
        }
        return;
    case eTargetType::ToTarget: {
        const CActResult* hit = NextHit();
        // With its target gone the bullet vanishes without an end effect. The close-up has to be
        // told first, or it would go on waiting for this shot.
        if (!hit || !IsLive(hit->target)) {
            EndHighlight();
            return Destroy(Ref<Object>(&Owner()));
        }
        Vec3 aim = MiddleOf(hit->target);
        return m_Style == eStyle::OnTheLand ? Fly(OnGround(pos), OnGround(aim)) : Fly(pos, aim);
    }
    default: break;
    }
    bool bFliesOn = m_SkillTbl && m_SkillTbl->nBulletPenetrate != 0;
    // At most one unit a frame; a piercing bullet flies on and can take the next one in a later
    // frame.
    if (HitWhoIsThere(false) && !bFliesOn) {
        m_ActResultList.clear();
        return Arrive(pos);
    }
    if (m_eTargetType == eTargetType::ToTargetArround) return; // it waits where it is
    Vec3 step = m_vDir * (m_fSpeed * Clock::Delta());
    m_fCurMoveDist += glm::length(step);
    Owner().SetWorldPosition(pos + step);
    if (m_vDir != Vec3(0)) Owner().SetWorldRotation(LookAlong(m_vDir));
}

void CpBullet::Fly(const Vec3& from, const Vec3& to) {
    m_vDir = Normalized(to - from);
    if (m_vDir != Vec3(0)) Owner().SetWorldRotation(LookAlong(m_vDir));
    float fStep = m_fSpeed * Clock::Delta(), fLeft = glm::length(to - from);
    m_fCurMoveDist += fStep;
    // A step that would reach or pass the aim ends exactly on it: at speed 10 and 0.1 seconds a
    // frame the step is 1, so with 0.6 left it arrives. If it is there already, it arrives too.
    if (fStep < fLeft) return Owner().SetWorldPosition(from + m_vDir * fStep);
    Owner().SetWorldPosition(to);
    Arrive(to);
}

void CpBullet::Arrive(const Vec3& pos) {
    m_eState = eMoveState::Hit;
    m_nHitCnt = static_cast<int>(m_ActResultList.size());
    // m_fHitTime is still 0 here, so without an arrival effect the first hit comes at once and
    // m_fFirstHitDelay doesn't count.
    if (m_DestEffect.empty()) return;
    if (Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect(m_DestEffect, pos)) effect->bLoop = false;
    // Only the picture goes; the object has to live on to deliver its hits.
    for (Object* part : Owner().Children()) part->SetActive(false);
    m_fHitTime = Clock::Time() + m_fFirstHitDelay;
}

void CpBullet::Update_Hit() {
    if (Clock::Time() < m_fHitTime) return;
    if (!m_ActResultList.empty()) {
        CActResult result = m_ActResultList.front();
        m_ActResultList.erase(m_ActResultList.begin());
        // Three hits with m_fHitDelay 0.1 come at about 0, 0.1 and 0.2 seconds; after the last one
        // the same timer holds m_fDestroyDelay. If that is 0, the bullet ends in the frame of its
        // last hit.
        m_fHitTime = Clock::Time() + (--m_nHitCnt > 0 ? m_fHitDelay : m_fDestroyDelay);
        ProcBulletHit(result);
    }
    if (m_nHitCnt > 0 || Clock::Time() < m_fHitTime) return;
    End();
}

void CpBullet::ProcBulletHit(const CActResult& result) {
    int nHits = result.DmgInfo.byHitCntMax, nHit = result.DmgInfo.byCurHit;
    if (!result.skillTbl) return CUnit::ProcSendActAttackHit(result.actor, result.target, nHits, nHit);
    if (result.skillTbl->fSkillSize <= 0) {
        CUnit::ProcSendActSkillHit(result.actor, result.target, result.bySkillIdx, result.skillTbl, nHits,
                                   nHit);
        return;
    }
    List<Ref<CUnit>> aTarget;
    Vec3 pos{0};
    // A skill with a size picks its targets now, at the impact, so whoever has moved since the
    // firing is judged by where he stands.
    CUnit::SelectSkillTargets(result.actor, result.skillTbl, aTarget, pos, false, true);
    CUnit::ProcSendActSkillHit(result.actor, aTarget, result.bySkillIdx, result.skillTbl, nHits, nHit);
}

// The close-up waits for the shot that it shows, whether that hits or not.
void CpBullet::EndHighlight() const {
    if (Stage::m_eHighlight == eHighlight::CNT || Stage::m_HighlightUnit != m_Unit || !m_SkillTbl) return;
    int nSkillIdx = Stage::m_eHighlightType == eHighlightType::Solo ? 6 : Stage::m_byHighlightSkillIdx;
    bool bPlays = m_Unit->m_ActCtrl && m_Unit->m_ActCtrl->m_CurAniType == SkillMotion(nSkillIdx);
    // A team's close-up isn't ended from here. A single one ends only when its skill is the one
    // this bullet carries and the unit no longer plays that motion.
    if (!Stage::IsTeamHighlight() && !bPlays && m_SkillTbl == m_Unit->SkillAt(nSkillIdx))
        Stage::ProcHighlight(eHighlight::End);
}

void CpBullet::End() {
    EndHighlight();
    // CpEffectCtrl shows its end effect and destroys the object, bullet included.
    if (Ref<CpEffectCtrl> effect = Owner().Get<CpEffectCtrl>())
        effect->End();
    else
        Destroy(Ref<Object>(&Owner()));
}
