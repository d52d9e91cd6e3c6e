/*
 * Lets the player aim an area skill by moving a mark over the ground, one aim at a time. Start
 * makes the mark and switches camera, light and speed; Update moves it with the finger and lights
 * those in reach; End casts or drops the skill and puts everything back. The state is shared by
 * the whole file, and m_goAreaEffect tells whether an aim is under way.
 */
#include "battle/presentation/SkillAreaEffect.h"

#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "modes/DefenseDungeon.h"
#include "platform/assets/Assets.h"
#include "platform/input/Input.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "ui/CpAlphaFade.h"

namespace {

constexpr float OverGround = 0.3f;

Ref<CUnit> m_Actor; // none for a skill of the defence dungeon
Row<CSkillData> m_SkillTbl;
int m_nFinger = 0;              // that aims; others may be down, too
Ref<Object> m_goAreaEffect;     // the mark; there while the player aims
float m_fDelay = 0;             // real time at which those in reach were looked for
List<Ref<CUnit>> m_aSelectList; // who is lit

void Init() {
    Destroy(m_goAreaEffect);
    m_Actor = nullptr;
    m_SkillTbl = nullptr;
    m_aSelectList.clear();
}

bool MayStart(const Ref<CUnit>& actor, Row<CSkillData> tbl) {
    if (!tbl || Stage::StageType() == eStageType::BattleArena) return false;
    if (actor) return actor->CanUseSkill();
    // Without an actor the skill must be one of the defence dungeon's, which gives an index of 0
    // or more, and its cooldown must be over.
    int nSkill = DefenseDungeon::DefenseSkillIdx(tbl);
    return nSkill >= 0 && DefenseDungeon::m_aDefenseSkill[nSkill].fCooltime <= 0;
}

void Light(CUnit& unit) {
    CpAlphaFade::End(unit.m_GameObject);
    unit.ApplyShader(CUnit::m_SelfIlluminShader, Color{1, 1, 1, 1});
}

void FollowFinger() {
    const Ref<Camera>& camera = Stage::m_ActorCamera.cam;
    auto finger = std::ranges::find(Input::Fingers(), m_nFinger, &Finger::id);
    // With the finger gone, or its ray missing the ground at height 0, the mark stays where it was
    // last.
    if (!camera || finger == Input::Fingers().end()) return;
    if (std::optional<Vec3> ground = MeetsPlane(camera->RayThrough(finger->place), Vec3(0), {0, 1, 0}))
        m_goAreaEffect->SetWorldPosition({ground->x, OverGround, ground->z});
}

void Update_SkillAreaShaderCheck() {
    List<Ref<CUnit>> aTarget;
    Vec3 pos = m_goAreaEffect->WorldPosition();
    CUnit::SelectSkillTargets(m_Actor, m_SkillTbl, aTarget, pos, false, true);
    // Only changes are applied: if A and B were lit and now B and C are in reach, C is lit, A gets
    // its own shader back and B is left alone.
    for (const Ref<CUnit>& unit : aTarget)
        if (!m_aSelectList.Contains(unit)) Light(*unit);
    for (const Ref<CUnit>& unit : m_aSelectList)
        if (!aTarget.Contains(unit)) unit->ApplyUnitShader();
    m_aSelectList = std::move(aTarget);
}

}

namespace SkillAreaEffect {

std::optional<Vec3> AimedAt() {
    return m_goAreaEffect ? std::optional(m_goAreaEffect->WorldPosition()) : std::nullopt;
}

void Start(const Ref<CUnit>& actor, const Vec3& pos, Row<CSkillData> tbl, int nFinger) {
    // An aim still under way is dropped first, so its mark, lit units and camera don't linger,
    // even if the new one may not start.
    End(false);
    if (MayStart(actor, tbl)) m_goAreaEffect = EffectMgr::CreateMark(tbl->castingEffect);
    if (!m_goAreaEffect) return;
    m_Actor = actor;
    m_SkillTbl = tbl;
    m_nFinger = nFinger;
    m_goAreaEffect->SetWorldPosition(pos);
    m_goAreaEffect->SetScale(tbl->fSkillSize);
    CpUI_Battle::UpdateUI_SkillAreaTooltip(true, actor, tbl);
    Stage::ChangeToAreaSkillCamera();
    Stage::ApplyLight();
    Stage::ChangeSpeed();
}

void End(bool bUseSkill) {
    if (!m_goAreaEffect) return;
    // Must come before the place is read below, or the skill would land where the mark was a frame
    // ago.
    if (bUseSkill) FollowFinger(); // in this frame, too
    if (bUseSkill && m_Actor)
        Stage::ReserveSkillStart(m_Actor, m_SkillTbl, m_goAreaEffect->WorldPosition());
    else if (bUseSkill)
        Stage::UseDefenseSkill(m_SkillTbl);
    CpUI_Battle::UpdateUI_SkillAreaTooltip(false);
    Stage::ChangeFromAreaSkillToBattleCamera();
    for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->ApplyUnitShader();
    // Comes after the skill is used, since it clears actor, row and mark, and before light and
    // speed are set, so that AimedAt() is already empty for them.
    Init();
    Stage::ApplyLight();
    Stage::ChangeSpeed();
}

void Update() {
    constexpr float Refresh = 0.1f;
    if (!m_goAreaEffect || !m_goAreaEffect->IsActive()) return;
    FollowFinger();
    // Real time, because the battle runs at a tenth of its speed meanwhile: 0.1 seconds of slowed
    // time would last a whole second. The mark itself moves each frame.
    if (Clock::RealTime() - m_fDelay <= Refresh) return;
    m_fDelay = Clock::RealTime();
    Update_SkillAreaShaderCheck();
}

}
