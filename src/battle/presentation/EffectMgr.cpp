/*
 * Turns the code of an effect into an object in the battle or in a window. GetData loads a
 * template and keeps it in m_mapData until ClearAll; Make copies it, sets its shader and layer and
 * sees to it that the copy has a CpEffectCtrl. The CreateEffect variants then tie that copy to a
 * point, to objects or to a unit. What is built on Make gives an empty reference when there is no
 * template, so callers have to test the result.
 */
#include "battle/presentation/EffectMgr.h"

#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "platform/render/ParticleEffect.h"
#include "ui/UIMgr.h"

namespace {

constexpr std::string_view UsualBullet = "Blt_Arrow001";

Map<std::string, Ref<Template>> m_mapData;

void PutIntoWorld(const Ref<Object>& effect) {
    UIMgr::ApplyShader(effect);
    Utility::SetLayer(effect, eLayer::Unit, true);
}

// Without a rotation the copy keeps the one its template was drawn with.
Ref<CpEffectCtrl> Make(std::string_view strCode, const Vec3& pos, std::optional<Quat> rotation = {}) {
    Ref<Template> effect = EffectMgr::GetData(strCode);
    if (!effect) {
        CpDebug::Log(fmt::format("이펙트 리소스를 찾을 수 없습니다.{}", strCode));
        return {};
    }
    Ref<Object> copy = Copy(effect->Root(), pos, rotation.value_or(effect->Root()->Rotation()));
    PutIntoWorld(copy);
    return copy->GetOrAdd<CpEffectCtrl>();
}

// The two kinds named here take Dummy_Hit, whatever the effect asks for. For others EffectPos
// decides, and a value without a case of its own means the middle. The result may be empty;
// SetEffectTargetPos then takes the body.
Ref<Object> MarkerFor(const CpEffectCtrl& effect) {
    const CUnit& unit = *effect.m_Unit;
    eUnitDataType kind = unit.Tbl()->unitDataType;
    if (kind == eUnitDataType::Gorzan || kind == eUnitDataType::GuildRaidBoss)
        return unit.m_ActCtrl->Dummy_Hit;
    switch (effect.EffectPos) {
    case eEffectPos::eBottom: return unit.m_GameObject;
    case eEffectPos::eHead: return unit.m_ActCtrl->Dummy_Head;
    case eEffectPos::eFire: return unit.m_ActCtrl->Dummy_Fire;
    default: return unit.m_ActCtrl->Dummy_Center;
    }
}

// They are drawn for somebody of size 1. On giants they would hide everybody else.
void FitTo(const CUnit& unit, CpEffectCtrl& effect) {
    // A unit of scale 0.5 halves its effects, one of scale 3 leaves them as they are. Size and
    // speed of the particles are changed along with the object's scale.
    float fSize = std::min(unit.m_BaseScale.y, 1.0f);
    effect.Owner().SetScale(effect.Owner().Scale() * fSize);
    for (const Ref<ParticleEffect>& particles : effect.Owner().GetAllBelow<ParticleEffect>()) {
        particles->SetStartSize(particles->StartSize() * fSize);
        particles->SetStartSpeed(particles->StartSpeed() * fSize);
    }
}

// Where its targets stand now.
void Follow(CpEffectCtrl& effect, const Ref<Object>& TargetPos, const Ref<Object>& TargetRotate) {
    effect.TargetPos = TargetPos;
    effect.TargetRotate = TargetRotate;
    effect.Owner().SetWorldPosition(TargetPos->WorldPosition());
    effect.Owner().SetWorldRotation(TargetRotate->WorldRotation());
}

}

namespace EffectMgr {

Ref<Template> GetData(std::string_view Code) {
    if (Code.empty()) return {};
    // Only templates that were found are kept, so a missing one is looked for, and logged, at each
    // request.
    if (const Ref<Template>* known = m_mapData.Find(Code); known && *known) return *known;
    Ref<Template> effect = As<Template>(ResourceMgr::Load("Effect", Code, eLoadType::AssetBundle));
    if (effect)
        m_mapData.insert_or_assign(std::string(Code), effect);
    else
        CpDebug::Log(fmt::format("리소스 없음{}", Code));
    return effect;
}

Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Vec3& pos) { return Make(strCode, pos); }

Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Ref<Object>& TargetPos,
                               const Ref<Object>& TargetRotate) {
    if (!TargetPos) return {};
    Ref<CpEffectCtrl> effect = Make(strCode, TargetPos->WorldPosition(), TargetRotate->WorldRotation());
    if (effect) Follow(*effect, TargetPos, TargetRotate);
    return effect;
}

Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Ref<CUnit>& unit) {
    if (!unit || !unit->m_GameObject || strCode == NoCode) return {};
    const Ref<Object>& body = unit->m_GameObject;
    Ref<CpEffectCtrl> effect = Make(strCode, body->WorldPosition(), body->WorldRotation());
    if (!effect) return {};
    // Has to be set before SetEffectTargetPos, which does nothing for an effect without a unit.
    effect->m_Unit = unit;
    FitTo(*unit, *effect);
    SetEffectTargetPos(effect);
    return effect;
}

Ref<CpEffectCtrl> CreateUIEffect(std::string_view strCode, const Ref<Object>& place) {
    Ref<CpEffectCtrl> effect = place ? Make(strCode, Vec3(0)) : nullptr;
    if (!effect) return {};
    // Read before SetParent and written back after it, so that the effect has its template's scale
    // within the new parent, whatever the change of parent did to it.
    Vec3 size = effect->Owner().Scale();
    effect->Owner().SetParent(place);
    effect->Owner().SetPosition(Vec3(0));
    effect->Owner().SetScale(size);
    // Make has put the copy on the layer of the units; in a window it needs that of its place.
    effect->Owner().SetLayerBelow(place->Layer());
    return effect;
}

Ref<CpEffectCtrl> CreateBulletEffect(std::string_view strCode, const Ref<Object>& target) {
    // GetData both tests the code and keeps the template, so the lookup within CreateEffect finds
    // it at once.
    return CreateEffect(GetData(strCode) ? strCode : UsualBullet, target, target);
}

Ref<Object> CreateMark(std::string_view strCode) {
    Ref<Object> mark = Copy(GetData(strCode));
    PutIntoWorld(mark);
    return mark;
}

void SetEffectTargetPos(const Ref<CpEffectCtrl>& effect) {
    if (!effect || !effect->m_Unit) return;
    const Ref<Object>& body = effect->m_Unit->m_GameObject;
    // The marker gives only the place; the turn comes from the body. A later call replaces both
    // targets, which is how an effect moves to a new body.
    Ref<Object> marker = MarkerFor(*effect);
    Follow(*effect, marker ? marker : body, body); // whoever has changed his shape may lack it
}

// The next request for a code loads its template again.
void ClearAll() { m_mapData.clear(); }

}
