/*
 * Turns a held finger into orders for the heroes. ProcInput casts a ray from the actor camera
 * through the finger: an ally on or near it becomes the selection, otherwise the selection is sent
 * to the point where the ray meets the ground. Who obeys is kept in m_eSelectUnit and
 * m_SelectUnit, which Select writes together, so that the orders, the heroes' marks and the UI
 * agree. Selecting by touch works only while IsLedByHand holds; in the real-time raid the choice
 * made when the team was created stays.
 */
#include "battle/CpUI_Battle.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "battle/units/UnitMgr.h"
#include "platform/assets/Assets.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "ui/UIMgr.h"

// Heroes that the player leads by hand: in the defence dungeon and in the real-time raid.

namespace {

using namespace Stage;

Ref<Object> m_SelectEffect, m_NotSelectEffect; // where a touch sends somebody, or can't

// The mark is made at the first use and kept in the caller's variable for later touches. If it
// can't be made, nothing is shown and the next call tries again.
void ShowMark(Ref<Object>& mark, std::string_view strEffect, const Vec3& pos, bool bShow) {
    if (!mark) mark = EffectMgr::CreateMark(strEffect);
    if (!mark) return;
    mark->SetActive(false); // so that it begins anew
    if (!bShow) return;
    mark->SetWorldPosition(pos);
    mark->SetActive(true);
}
// Both marks are handled at each call, so that showing one hides the other.
void MarkGround(const Vec3& pos, bool bAccepted) {
    ShowMark(m_SelectEffect, "Effect_Select_Ally2", pos, bAccepted);
    ShowMark(m_NotSelectEffect, "Effect_Select_Ally3", pos, !bAccepted);
}

bool IsLedByHand() { return StageType() == eStageType::DefenseDungeon && m_eState == eState::Battle; }

// Active_Select goes to those who are to be marked and to those who still carry a mark, so the
// former selection loses it and the rest are left alone.
void Select(eSelectUnit kind, const Ref<CUnit>& selected, const std::function<bool(const CUnit&)>& isMarked) {
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        if (isMarked(*ally) || ally->m_SelectEffect) ally->Active_Select(isMarked(*ally));
    m_eSelectUnit = kind;
    m_SelectUnit = selected;
    CpUI_Battle::UpdateUI_AllSelect();
}

// The last condition keeps a finger that rests on a hero from selecting him again and again. After
// a choice of all, m_SelectUnit is empty, so touching one hero narrows the selection to him.
void ProcSelectUnit(const Ref<CUnit>& unit) {
    if (IsLedByHand() && unit->CanBattle() && m_SelectUnit != unit)
        Select(eSelectUnit::One, unit, [&](const CUnit& ally) { return &ally == unit.Get(); });
}

// Where a button or a window lies over the battlefield.
bool IsOnScreen(Vec2 place) {
    // Without a UI camera nothing counts as covered.
    Ref<Camera> ui = UIMgr::UICamera() ? UIMgr::UICamera()->Get<Camera>() : nullptr;
    return ui && HitBy(ui->RayThrough(place), *ui);
}

// The collider sits on a child of the unit's model, so its parent is what is compared with
// m_GameObject. A missing parent is refused, because it would equal the empty m_GameObject of an
// ally without a model.
Ref<CUnit> AllyAt(const Ray& ray) {
    Ref<Collider> hit = HitBy(ray, *m_ActorCamera.cam);
    if (!hit || hit->Owner().Tag() != "Player") return {};
    Ref<Object> model = hit->Owner().Parent();
    auto ally = std::ranges::find(UnitMgr::Allies(), model,
                                  [](const Ref<CUnit>& unit) { return unit->m_GameObject; });
    return !model || ally == UnitMgr::Allies().end() ? nullptr : *ally;
}

// A finger is wider than a hero who is seen from far away.
Ref<CUnit> AllyBeside(Vec2 finger) {
    const float fReach = 0.045f * static_cast<float>(Screen::Height());
    // Whoever can't be picked gets fReach itself as his distance, which the strict comparison
    // below refuses. With a height of 1080 the reach is 48.6: a hero 48 away is taken, one 49 away
    // isn't.
    auto Away = [&](const Ref<CUnit>& ally) {
        bool bThere = IsLedByHand() && ally->m_ActCtrl && ally->CanBattle() && !ally->IsPet();
        return bThere ? glm::distance(finger, Vec2(m_ActorCamera.cam->ToScreen(
                                                  ally->m_ActCtrl->Dummy_Center->WorldPosition())))
                      : fReach;
    };
    auto nearest = std::ranges::min_element(UnitMgr::Allies(), {}, Away);
    return nearest != UnitMgr::Allies().end() && Away(*nearest) < fReach ? *nearest : nullptr;
}

// The old target is dropped before the walk starts. SendMove is called even without an m_ActCtrl,
// and with the same speed and style as the walk here.
void SendTo(CUnit& unit, const Vec3& pos) {
    constexpr float Speed = 3.5f;
    constexpr auto style = CpActCtrl::eMoveStyle::AttackToTarget;
    unit.m_ActTarget = nullptr;
    unit.m_eUnitState = eUnitState::Stand;
    if (unit.m_ActCtrl) {
        unit.m_ActCtrl->Action(eAniType::Run);
        unit.m_ActCtrl->MoveToPos(pos, Speed, style, true);
    }
    SendMove(&unit, pos, Speed, static_cast<int>(style));
}

// All of them, spread around the place; false when nobody can go. A pet doesn't go alone.
bool SendAllTo(const Vec3& pos) {
    List<Ref<CUnit>> able;
    std::ranges::copy_if(UnitMgr::Allies(), std::back_inserter(able),
                         [](const Ref<CUnit>& ally) { return ally->CanAct(); });
    if (able.empty() || (able.size() == 1 && able[0]->IsPet())) return false;
    for (int i = 0; i < std::ssize(able); ++i) {
        // Spreads them evenly on a circle of radius 1 around the place. Three heroes get 120, 240
        // and 360 degrees, so the last one stands one unit beyond the place, seen from the origin.
        float fAngle = 360 * static_cast<float>(i + 1) / static_cast<float>(able.size());
        SendTo(*able[i], pos + FromAngles({0, fAngle, 0}) * Normalized(pos));
    }
    return true;
}

// True only if somebody was really sent; ProcInput shows the accepting mark only then.
bool SendSelectionTo(const Vec3& pos) {
    if (m_eSelectUnit == eSelectUnit::All) return SendAllTo(pos);
    if (!m_SelectUnit || !m_SelectUnit->CanAct()) return false;
    SendTo(*m_SelectUnit, pos);
    return true;
}

}

namespace Stage {

// The result is true on every path, also when the touch is ignored.
bool ProcInput() {
    const Finger& finger = Input::Pointer();
    bool bRaid = StageType() == eStageType::RealTimeRaid;
    if ((bRaid && m_eState != eState::Battle) || !finger.held || !m_ActorCamera.cam) return true;
    // A finger that comes from a skill aims it, or reads what it does.
    if (SkillAreaEffect::AimedAt() || IsOnScreen(finger.start) || IsOnScreen(finger.place)) return true;

    Ray ray = m_ActorCamera.cam->RayThrough(finger.place);
    Ref<CUnit> ally = AllyAt(ray);
    if (!ally) ally = AllyBeside(finger.place);
    // A touch on a hero ends here even if ProcSelectUnit refuses him, as it does in the raid, so
    // it never sends anybody to the ground behind him.
    if (ally) {
        ProcSelectUnit(ally);
        return true;
    }
    if (m_eSelectUnit == eSelectUnit::CNT) return true;
    // The ground is the plane through the origin at height 0; a ray that doesn't meet it gives no
    // place.
    std::optional<Vec3> ground = MeetsPlane(ray, Vec3(0), {0, 1, 0});
    if (!ground) return true;
    // The reach is measured from the origin, not from the hero. A touch at (6, 0, 8) is 10 away:
    // too far in the raid, near enough elsewhere.
    bool bReachable = glm::length(*ground) <= (bRaid ? 9.0f : 17.0f);
    // Out of reach, nobody is sent and the refusing mark appears. Within reach a mark appears only
    // if somebody goes.
    if (!bReachable || SendSelectionTo(*ground)) MarkGround(*ground, bReachable);
    return true;
}

// Pets get no mark here, yet SendAllTo takes them along when they can act.
void ProcSelectAllAlly() {
    if (IsLedByHand())
        Select(eSelectUnit::All, {}, [](const CUnit& ally) { return ally.CanBattle() && !ally.IsPet(); });
}
void ProcUnselectAllAlly() {
    if (IsLedByHand()) Select(eSelectUnit::CNT, {}, [](const CUnit&) { return false; });
}

void ProcUnitRise(CUnit& unit) {
    bool bAll = m_eSelectUnit == eSelectUnit::All && unit.m_eUnitType == eUnitType::Ally;
    if (bAll || m_SelectUnit.Get() == &unit) unit.Active_Select(true);
}

// Unlike Select, this goes neither through the allies nor to the UI.
void ClearSelection() {
    m_SelectUnit = nullptr;
    m_eSelectUnit = eSelectUnit::CNT;
    Destroy(m_SelectEffect);
    Destroy(m_NotSelectEffect);
}

}
