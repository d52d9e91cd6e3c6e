/*
 * Turns the cues placed in a unit's clips into hits, shots, effects, sounds and changes of speed.
 * m_CurAniType and m_nCurAttackIdx tell which motion a cue belongs to, and m_nCurHitCnt numbers
 * the hits and shots of that motion, starting from 0 when an attack or a skill clip begins. The
 * hits and shots themselves are left to CUnit, while close-ups are moved on through Stage.
 */
#include "battle/Stage.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/Speed.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "core/resources/SoundMgr.h"
#include "platform/anim/Clips.h"
#include "platform/render/ParticleEffect.h"

// What clips tell while they play.

// One of the attack that fades out while a skill has begun.
bool CpActCtrl::IsLateEvent() const {
    // The attack index outlives the change to a skill, since only Idle and Run put it back to -1.
    // Without this test a hit of the fading attack would be counted as one of the skill's.
    return SkillSlotOf(m_CurAniType) != NoSlot && m_nCurAttackIdx >= 0 && m_Animation &&
           m_Animation->IsPlaying(AttackClip());
}

// A template may name fewer than there are.
template <class T> static T EntryOr(const List<T>& entries, int nIdx, T otherwise) {
    return nIdx >= 0 && nIdx < std::ssize(entries) ? entries[nIdx] : otherwise;
}

// A result of -1 means that no count is listed, and ActEvent_Hit then passes no hit on.
int CpActCtrl::HitCount() const {
    return m_CurAniType == eAniType::Attack ? EntryOr(aAttack_Cnt, m_nCurAttackIdx, -1)
                                            : EntryOr(aSkillAtkCnt, SkillSlotOf(m_CurAniType), -1);
}
float CpActCtrl::SkillSpeed(int nSkillIdx) const { return EntryOr(aSkillSpeed, nSkillIdx, 1.0f); }
float CpActCtrl::BulletSpeed(int nSkillIdx) const {
    return EntryOr(aSkillBulletSpeed, nSkillIdx, Speed_Attack_Bullet);
}

void CpActCtrl::ActEvent_Hit() {
    if (!m_Unit || IsLateEvent()) return;
    // Only a plain attack can miss, and only when its target lives and stands beyond the attack's
    // reach.
    bool bMisses =
        m_CurAniType == eAniType::Attack && IsLive(m_Unit->m_ActTarget) &&
        CUnit::Distance(m_Unit->Position(), m_Unit->m_ActTarget) > m_Unit->Ability(eAbility::AttackDist);
    if (int nHits = HitCount(); !bMisses && nHits != -1) m_Unit->ProcHit(nHits, m_nCurHitCnt);
    // Has to come before the count goes up, as it acts on a count of 0 only. A miss gets here as
    // well, so it uses up its number and can still move the close-up on.
    ProcHighlight_Step_2();
    ++m_nCurHitCnt;
}

void CpActCtrl::ActEvent_FireBullet() {
    if (!m_Unit || IsLateEvent()) return;
    m_Unit->ProcFireBullet(m_nCurHitCnt);
    ProcHighlight_Step_2();
    ++m_nCurHitCnt;
}

// The first hit moves a close-up on, unless the hero has a camera of his own.
void CpActCtrl::ProcHighlight_Step_2() {
    if (m_nCurHitCnt != 0 || Stage::m_eHighlight != eHighlight::Step_1) return;
    bool bOwn = Stage::m_HighlightUnit == m_Unit;
    // In a team's close-up the first hit of any ally will do. Otherwise it must come from the
    // highlighted unit itself, and in a solo one that unit must also have the style CNT.
    bool bMovesOn = Stage::IsTeamHighlight() ? m_Unit->m_eUnitType == eUnitType::Ally
                    : Stage::m_eHighlightType == eHighlightType::Solo
                        ? bOwn && CpCameraCtrl::GetHighlightUnitStyle(m_Unit) == eUnitHighlightStyle::CNT
                        : bOwn;
    if (bMovesOn) Stage::ProcHighlight(eHighlight::Step_2);
}

void CpActCtrl::ActEvent_ProcHighlight_Step_2() {
    if (Stage::m_eHighlight == eHighlight::CNT || Stage::m_HighlightUnit != m_Unit) return;
    int nSkillIdx = SkillSlotOf(m_CurAniType);
    // Slot 6 moves on whatever skill the close-up was opened for; slots 0 and 1 must match it.
    if (nSkillIdx == 6 || (nSkillIdx <= 1 && nSkillIdx == Stage::m_byHighlightSkillIdx))
        Stage::ProcHighlight(eHighlight::Step_2);
}

void CpActCtrl::ActEvent_Effect(const std::string& strEffect) {
    if (!m_Unit || strEffect.empty() || m_CurAniType == eAniType::Struck) return;
    Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect(strEffect, m_Unit);
    if (!effect) return;
    float fSpeed = 1;
    // Fits the effect to the attack's pace: a clip of 2.1 s with an interval of 1 s gives 2.1 /
    // 1.05 = 2, twice the usual speed. For a skill, the next step puts the skill's own speed in
    // its place.
    if (m_CurAniType == eAniType::Attack && m_Animation)
        fSpeed = m_Animation->Length(AttackClip()) / (AttackInterval() * 1.05f);
    if (int nSkillIdx = SkillSlotOf(m_CurAniType); nSkillIdx != NoSlot) fSpeed = SkillSpeed(nSkillIdx);
    Object& made = effect->Owner();
    for (const Ref<ParticleEffect>& particles : made.GetAllBelow<ParticleEffect>())
        particles->SetSpeed(fSpeed);
    for (const Ref<ClipPlayer>& clips : made.GetAllBelow<ClipPlayer>())
        clips->SetSpeed(clips->DefaultClip(), fSpeed);
    made.SetScale(m_Unit->m_GameObject->Scale());
    m_Unit->m_aCpEffect.push_back(effect);
}

void CpActCtrl::ActEvent_Aoe() {
    Row<CSkillData> skill = m_Unit ? m_Unit->m_ActReserve.skillTbl : nullptr;
    if (!skill || skill->aoeEffect.empty() || skill->aoeEffect == NoCode) return;
    bool bAlly = m_Unit->m_eUnitType != eUnitType::Enemy;
    // A skill aimed at enemies lands on the side opposite the caster, any other on the caster's
    // own. An enemy's skill with targeting Enemy therefore shows among the allies.
    eUnitType side = (skill->targeting == eSkillTarget::Enemy) != bAlly ? eUnitType::Ally : eUnitType::Enemy;
    EffectMgr::CreateEffect(skill->aoeEffect, 0.5f * (Stage::GetBattlePos(side, ePartyPos::FrontLeft) +
                                                      Stage::GetBattlePos(side, ePartyPos::BackMid)));
}

void CpActCtrl::ActEvent_Sound(const std::string& strSound) { SoundMgr::PlayGameEffectSound(strSound); }

void CpActCtrl::ActEvent_Speed(float fSpeed) {
    bool bShown = Stage::m_eHighlight != eHighlight::CNT && Stage::m_HighlightUnit == m_Unit;
    // Only the unit in the close-up may change the pace, and only during Skill_6.
    if (!bShown || m_CurAniType != eAniType::Skill_6) return;
    Stage::m_fHighlightSpeed = fSpeed;
    Stage::ChangeSpeed();
}
