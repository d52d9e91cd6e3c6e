#include "battle/presentation/SkillAreaEffect.h"

#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "modes/DefenseDungeon.h"
#include "platform/assets/Assets.h"
#include "platform/input/Input.h"
#include "platform/render/Lighting.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "ui/CpAlphaFade.h"

namespace {

constexpr float OverGround = 0.3f;

Ref<CUnit> m_Actor; // none for a skill of the defence dungeon
Row<CSkillData> m_SkillTbl;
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
    int nSkill = DefenseDungeon::DefenseSkillIdx(tbl);
    return nSkill >= 0 && DefenseDungeon::m_aDefenseSkill[nSkill].fCooltime <= 0;
}

void Light(CUnit& unit) {
    CpAlphaFade::End(unit.m_GameObject);
    unit.ApplyShader(CUnit::m_BasicShader, Color{1, 1, 1, 1});
}

void FollowFinger() {
    const Ref<Camera>& camera = Stage::m_ActorCamera.cam;
    if (!camera) return;
    if (std::optional<Vec3> ground =
            MeetsPlane(camera->RayThrough(Input::Pointer().place), Vec3(0), {0, 1, 0}))
        m_goAreaEffect->SetWorldPosition({ground->x, OverGround, ground->z});
}

void Update_SkillAreaShaderCheck() {
    List<Ref<CUnit>> aTarget;
    Vec3 pos = m_goAreaEffect->WorldPosition();
    CUnit::SelectSkillTargets(m_Actor, m_SkillTbl, aTarget, pos, false, true);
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

void Start(const Ref<CUnit>& actor, const Vec3& pos, Row<CSkillData> tbl) {
    constexpr float SlowMotion = 0.1f;
    End(false);
    if (MayStart(actor, tbl)) m_goAreaEffect = EffectMgr::CreateMark(tbl->castingEffect);
    if (!m_goAreaEffect) return;
    m_Actor = actor;
    m_SkillTbl = tbl;
    m_goAreaEffect->SetWorldPosition(pos);
    m_goAreaEffect->SetScale(tbl->fSkillSize);
    CpUI_Battle::UpdateUI_SkillAreaTooltip(true, actor, tbl);
    Stage::ChangeToAreaSkillCamera();
    Color light = Lighting::Surrounding();
    Lighting::SetBaked({});
    Lighting::SetSurrounding({light.r / 2, light.g / 2, light.b / 2, 1});
    Stage::ChangeSpeed(SlowMotion);
}

void End(bool bUseSkill) {
    if (!m_goAreaEffect) return;
    if (bUseSkill) FollowFinger(); // in this frame, too
    if (bUseSkill && m_Actor)
        Stage::ReserveSkillStart(m_Actor, m_SkillTbl, m_goAreaEffect->WorldPosition());
    else if (bUseSkill)
        Stage::UseDefenseSkill(m_SkillTbl);
    CpUI_Battle::UpdateUI_SkillAreaTooltip(false);
    Stage::ChangeFromAreaSkillToBattleCamera();
    Stage::ShowLightmaps(true);
    Stage::ChangeSpeed();
    for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->ApplyUnitShader();
    Init();
}

void Update() {
    constexpr float Refresh = 0.1f;
    if (!m_goAreaEffect || !m_goAreaEffect->IsActive()) return;
    FollowFinger();
    if (Clock::RealTime() - m_fDelay <= Refresh) return;
    m_fDelay = Clock::RealTime();
    Update_SkillAreaShaderCheck();
}

}
