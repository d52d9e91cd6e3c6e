#include "battle/presentation/CpBlow.h"

#include "battle/presentation/EffectMgr.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "platform/render/Camera.h"

REGISTER(CpBlow)

static List<const CpBlow*> shown;

void CpBlow::Show(const Ref<CUnit>& actor, const Ref<CUnit>& target) {
    bool bFriend = actor->m_eUnitType == eUnitType::Ally;
    Ref<CpEffectCtrl> effect =
        EffectMgr::CreateEffect(bFriend ? "Effect_Blow_Friend" : "Effect_Blow_Foe", actor->DrawnPosition());
    Ref<CpBlow> blow = effect ? effect->Owner().GetBelow<CpBlow>() : nullptr;
    if (!blow) return;
    blow->m_actor = actor;
    blow->m_target = target;
    blow->OnAfterUpdate();
}

bool CpBlow::Involves(const Ref<CUnit>& unit) {
    return std::ranges::any_of(
        shown, [&](const CpBlow* blow) { return blow->m_actor == unit || blow->m_target == unit; });
}

void CpBlow::OnEnabled() { shown.push_back(this); }
void CpBlow::OnDisabled() { std::erase(shown, this); }

static Ref<Object> MiddleOf(const Ref<CUnit>& unit) {
    return unit && unit->m_GameObject && unit->m_ActCtrl ? unit->m_ActCtrl->Dummy_Center : nullptr;
}

void CpBlow::OnAfterUpdate() {
    constexpr float Body = 0.3f, Shortest = 0.7f, Head = 0.3f;
    Ref<Camera> camera = Camera::Showing(Owner().Layer());
    Ref<Object> actor = MiddleOf(m_actor), target = MiddleOf(m_target);
    if (!actor || !target || m_target->CheckDieMotionEnd()) return Owner().SetActive(false);
    if (!camera) return;

    // As the screen shows them, side by side: who looks along it would see nothing but its tail.
    Vec3 eye = camera->Owner().WorldPosition(), ahead = camera->Owner().Forward();
    Vec3 from = actor->WorldPosition() - eye, to = target->WorldPosition() - eye;
    float fFrom = glm::dot(from, ahead), fTo = glm::dot(to, ahead);
    if (fFrom <= 0 || fTo <= 0) return;
    float fMiddle = (fFrom + fTo) / 2;
    from *= fMiddle / fFrom;
    to *= fMiddle / fTo;

    Vec3 way = to - from;
    float fLength = std::max(glm::length(way) - Body, Shortest);
    Owner().SetWorldPosition(eye + to - Normalized(way) * fLength);
    Owner().SetWorldRotation(LookAlong(way, -ahead));
    Owner().Find("way")->SetScale({1, fLength - Head, 1});
    Owner().Find("head")->SetPosition({0, 0, fLength});
}
