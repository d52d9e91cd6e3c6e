/*
 * Draws an arrow from the unit that strikes to the one struck and keeps it between them as they
 * move. Show first asks MakeWayFor, which clears older arrows of the same side or refuses the new
 * one, and then places the arrow at once. The list of shown arrows is kept by enabling and
 * disabling, so switching an arrow off is enough to remove it.
 */
#include "battle/presentation/CpBlow.h"

#include "battle/presentation/EffectMgr.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/tasks/Clock.h"

REGISTER(CpBlow)

static List<CpBlow*> shown;

// False while the last one of this side is still to be read.
bool CpBlow::MakeWayFor(const CUnit& actor) {
    constexpr float ToBeRead = 0.7f;
    // Runs over a copy, because switching an arrow off calls OnDisabled, which erases it from the
    // list.
    for (CpBlow* blow : List(shown)) {
        if (!blow->m_actor || blow->m_actor->m_eUnitType != actor.m_eUnitType) continue;
        bool bRead = Clock::Time() - blow->m_fStart >= ToBeRead;
        // An arrow begun at 10.0 s turns away a new one at 10.5 s but yields to one at 10.8 s. It
        // yields earlier if its target can no longer fight.
        if (!bRead && blow->m_target && blow->m_target->CanBattle()) return false;
        blow->Owner().SetActive(false);
    }
    return true;
}

void CpBlow::Show(const Ref<CUnit>& actor, const Ref<CUnit>& target) {
    if (!MakeWayFor(*actor)) return;
    bool bFriend = actor->m_eUnitType == eUnitType::Ally;
    Ref<CpEffectCtrl> effect =
        EffectMgr::CreateEffect(bFriend ? "Effect_Blow_Friend" : "Effect_Blow_Foe", actor->DrawnPosition());
    Ref<CpBlow> blow = effect ? effect->Owner().GetBelow<CpBlow>() : nullptr;
    if (!blow) return;
    blow->m_actor = actor;
    blow->m_target = target;
    blow->m_fStart = Clock::Time();
    // Places it right away, so that it isn't seen first where the effect was created.
    blow->OnAfterUpdate();
}

bool CpBlow::Involves(const Ref<CUnit>& unit) {
    return std::ranges::any_of(
        shown, [&](const CpBlow* blow) { return blow->m_actor == unit || blow->m_target == unit; });
}

// The list holds plain pointers, so an arrow may be in it only while enabled.
void CpBlow::OnEnabled() { shown.push_back(this); }
void CpBlow::OnDisabled() { std::erase(shown, this); }

static Ref<Object> MiddleOf(const Ref<CUnit>& unit) {
    return unit && unit->m_GameObject && unit->m_ActCtrl ? unit->m_ActCtrl->Dummy_Center : nullptr;
}

void CpBlow::OnAfterUpdate() {
    constexpr float Shortest = 0.8f, Head = 0.42f, ScreenHeight = 6; // in units of its own
    constexpr float Smallest = 0.7f;
    constexpr float AfterDeath = 0.8f; // seconds
    Ref<Camera> camera = Camera::Showing(Owner().Layer());
    Ref<Object> actor = MiddleOf(m_actor), target = MiddleOf(m_target);
    bool bOver = !actor || !target || !m_actor->CanBattle() || !m_target->CanBattle();
    // Counted from the arrow's start: a killing blow keeps its arrow until 0.8 s have passed,
    // while a death later than that removes it at once.
    if (bOver && Clock::Time() - m_fStart > AfterDeath) return Owner().SetActive(false);
    if (!actor || !target) return;
    if (!camera) return;

    // As the screen shows them, side by side: who looks along it would see nothing but its tail.
    Vec3 eye = camera->Owner().WorldPosition(), ahead = camera->Owner().Forward();
    Vec3 from = actor->WorldPosition() - eye, to = target->WorldPosition() - eye;
    float fFrom = glm::dot(from, ahead), fTo = glm::dot(to, ahead);
    // With either unit level with or behind the camera there is no depth to scale by, and the
    // arrow stays where it was.
    if (fFrom <= 0 || fTo <= 0) return;
    // Both ends slide along their lines of sight to one common depth, so they keep their places on
    // the screen. Depths of 8 and 12 meet at 10, by factors of 1.25 and 0.83.
    float fMiddle = (fFrom + fTo) / 2;
    from *= fMiddle / fFrom;
    to *= fMiddle / fTo;

    // As thick from afar as from near by.
    float fSize = static_cast<float>(Screen::Height()) / ScreenHeight * fMiddle / camera->PixelsPerUnit();
    Vec3 way = to - from;
    // At size 2, a way of 1.2 gives 1.2 / 2 / 0.8 = 0.75 and shrinks the arrow to 1.5. A way of
    // 0.6 would give 0.375 and is held at 0.7.
    fSize *= std::clamp(glm::length(way) / fSize / Shortest, Smallest, 1.0f); // between two who stand close
    float fLength = std::max(glm::length(way) / fSize, Shortest);
    // Measured back from the target, so the tip stays on it and an arrow longer than the way
    // sticks out behind the striker.
    Owner().SetWorldPosition(eye + to - Normalized(way) * (fLength * fSize));
    Owner().SetWorldRotation(LookAlong(way, -ahead));
    Owner().SetScale(fSize);
    // Shortest must stay above Head, or the shaft would shrink to nothing or turn over.
    Owner().Find("way")->SetScale({1, fLength - Head, 1});
    Owner().Find("head")->SetPosition({0, 0, fLength});
}
