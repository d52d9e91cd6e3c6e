/*
 * Replays on this phone what the battle server tells of the units. Moves, motions and shots are
 * matched to a unit by room and place number and then given to its action control or to the
 * bullets, while hits go on to the Stage. Each of these messages, even one that is then dropped,
 * first renews m_fLastPacketRecvTime, by which CoUpdate in RealTimeRaid.cpp tells that the server
 * has gone silent.
 */
#include "battle/presentation/CpBullet.h"
#include "battle/stage/ActionReplies.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"

// In a real-time raid, what the units of the other phones do is done here, too.

namespace {

constexpr int PlacesOfSide = 6;

void NoteSignOfLife() { RealTimeRaid::m_fLastPacketRecvTime = Clock::RealTime(); }

// Whoever a message is about; none when it comes from another room, or he can't do anything any more.
Ref<CUnit> ActorOf(int nIndunIdx, int byIdx) {
    // Stands before the checks, as a message for another room still proves that the line is alive.
    NoteSignOfLife();
    // NoRoom is tested by itself, or a message that carries -1 would match while the player is in
    // no room.
    if (RealTimeRaid::m_nIndunIdx == RealTimeRaid::NoRoom || nIndunIdx != RealTimeRaid::m_nIndunIdx)
        return {};
    Ref<CUnit> unit = RealTimeRaid::GetUnitByIdx(byIdx);
    return IsLive(unit) && unit->m_ActCtrl ? unit : nullptr;
}

// Who is sent nowhere would never come back, and the camera would go with him.
bool IsNumber(float fValue) { return std::isfinite(fValue); }

Vec3 ToVec(const Array<F32, 3>& value) { return {value[0], value[1], value[2]}; }

}

namespace RealTimeRaid {

Ref<CUnit> GetUnitByIdx(int byIdx) {
    // Place 7 is the enemy at 7 - 6 = 1; anything below 0 or from 12 on gives none.
    if (byIdx < 0 || byIdx >= 2 * PlacesOfSide) return {};
    return byIdx < PlacesOfSide ? UnitMgr::GetAlly(static_cast<ePartyPos>(byIdx))
                                : UnitMgr::GetEnemy(static_cast<ePartyPos>(byIdx - PlacesOfSide));
}

std::uint8_t GetUnitIdx(const Ref<CUnit>& unit) {
    if (!unit) return NoUnit;
    int nPlace = static_cast<int>(unit->m_ePartyPos);
    if (unit->m_eUnitType == eUnitType::Ally) return static_cast<std::uint8_t>(nPlace);
    if (unit->m_eUnitType == eUnitType::Enemy) return static_cast<std::uint8_t>(nPlace + PlacesOfSide);
    return NoUnit;
}

void RecvActMoveToPosRes(const ACT_MOVE_RES_S_TO_C& recv) {
    Ref<CUnit> unit = ActorOf(recv.nIndunIdx, recv.byUnitIdx);
    const float fSpeed = recv.aValue[3];
    // A single value that is infinite or not a number drops the whole move, so the unit stays
    // where it was.
    if (!unit || !unit->CanAct() || !std::ranges::all_of(recv.aValue, IsNumber) || fSpeed < 0) return;
    unit->m_ActTarget = nullptr;
    unit->m_ActCtrl->MoveToPos({recv.aValue[0], recv.aValue[1], recv.aValue[2]}, fSpeed,
                               static_cast<CpActCtrl::eMoveStyle>(recv.byStyle));
}

void RecvActActionRes(const ACT_ACTION_RES_S_TO_C& recv) {
    Ref<CUnit> actor = ActorOf(recv.nIndunIdx, recv.byActorIdx);
    if (!actor || actor->m_eUnitState == eUnitState::Die) return;
    actor->ProcAction(static_cast<eAniType>(recv.byAniType), recv.bySkillIdx);
    Ref<CUnit> target = GetUnitByIdx(recv.byTargetIdx);
    // The motion has been played by now, even if the target is gone; a target is only set for an
    // attack, and only while it lives.
    if (recv.byAniType == eAniType::Attack && IsLive(target) && target->m_ActCtrl)
        actor->m_ActTarget = target;
}

void RecvActFireBulletRes(const ACT_FIRE_BULLET_RES_S_TO_C& recv) {
    Ref<CUnit> actor = ActorOf(recv.nIndunIdx, recv.byActorIdx);
    if (!actor) return;
    CActResult shot{.actor = actor,
                    .target = GetUnitByIdx(recv.byTargetIdx),
                    .bySkillIdx = recv.bySkillIdx,
                    .skillTbl = actor->SkillAt(recv.bySkillIdx)};
    shot.DmgInfo.byCurHit = recv.byCurHit;
    shot.DmgInfo.byHitCntMax = recv.byHitCntMax;
    // Without a table for that skill the shot is a plain one: the unit's own bullet, at the speed
    // for NoSlot.
    CpBullet::FireBullet(shot, shot.skillTbl ? shot.skillTbl->bullet : actor->Tbl()->BulletCode,
                         actor->m_ActCtrl->BulletSpeed(shot.skillTbl ? int(recv.bySkillIdx) : NoSlot),
                         ToVec(recv.aPos), ToVec(recv.aDir));
}

// ActorOf isn't used for hits, so the sign of life is noted here and the Stage gets the message
// whole.
void RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C& recv) {
    NoteSignOfLife();
    Stage::RecvActAttackRes(recv);
}
void RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C& recv) {
    NoteSignOfLife();
    Stage::RecvActSkillRes(recv);
}
void RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv) {
    NoteSignOfLife();
    Stage::RecvActSkillListRes(recv);
}

}
