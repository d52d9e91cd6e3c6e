/*
 * Puts a living unit into a window, lets the player turn it and make it attack, and fits it to its
 * place. Show decides whether the present body can stay; if not, Enter creates a new one and Face
 * sets its scale or aims the camera. With m_Place set, OnAfterUpdate keeps the camera's part of
 * the screen on that place. Without it the unit is seen in its full scale and the camera turns
 * towards it.
 */
#include "heroes/CpUI_UnitModel.h"

#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Utility.h"
#include "platform/render/Canvas.h"

REGISTER(CpUI_UnitModel)

void CpUI_UnitModel::OnCreated() {
    // A place given by the template comes first; otherwise the widget on the same object serves.
    if (!m_Place) m_Place = Owner().Get<Widget>();
}

// Another copy of the same hero has the same body, apart from the light around who has transcended.
bool CpUI_UnitModel::IsThere(const CUnitInfo& info) const { return m_Unit && m_Unit->Tbl() == info.tbl; }

void CpUI_UnitModel::Show(const Shared<CUnitInfo>& unitInfo) {
    bool bSomebody = unitInfo && unitInfo->IsValid();
    // The exchange empties m_Unit before Delete runs, so nothing here still points to the old
    // unit. A hero with the same table row keeps his body and whatever it is doing.
    if (!bSomebody || !IsThere(*unitInfo)) UnitMgr::Delete(std::exchange(m_Unit, nullptr));
    if (!bSomebody) return;
    if (!m_Unit) Enter(*unitInfo);
    // Done for a kept body too, since the new copy may have transcended where the former hadn't.
    const Ref<CpActCtrl>& body = m_Unit->m_ActCtrl;
    if (body && body->Effect_Transcendence)
        body->Effect_Transcendence->SetActive(unitInfo->data.byUpgrade > 0 && !unitInfo->IsPet());
}

void CpUI_UnitModel::Enter(const CUnitInfo& info) {
    // A copy: what makes him stronger in a battle is no part of the player's own record.
    m_Unit = UnitMgr::CreateUnit(Shared<CUnitInfo>::Make(info), eUnitType::Lobby, ePartyPos::FrontLeft);
    const Ref<Object>& model = m_Unit->m_GameObject;
    if (!model) return;
    model->SetParent(m_goUnitObj);
    model->SetPosition(Vec3(0));
    // Comes after SetParent, so that the new model is already below m_goUnitObj when the layer is
    // set.
    Utility::SetLayer(m_goUnitObj, eLayer::Unit, true);
    // Look turns the model relative to where it stands, so the flag has to start afresh with each
    // new one.
    m_bLooksRight = true;
    if (m_Unit->m_ActCtrl) Face();
}

void CpUI_UnitModel::Celebrate() {
    if (m_Unit && m_Unit->m_ActCtrl) m_Unit->m_ActCtrl->Action(eAniType::Win);
}

void CpUI_UnitModel::OnDrag(const TouchInfo& touch) {
    // Only the direction counts: a drag of 3 to the right does the same as one of 40.
    if (touch.hasMoved && touch.moved.x != 0) Look(touch.moved.x > 0);
}

void CpUI_UnitModel::OnClick(const TouchInfo& touch) {
    // A touch that has moved was a drag and starts no attack.
    if (!touch.hasMoved && m_Unit && m_Unit->m_ActCtrl) m_Unit->m_ActCtrl->Action(eAniType::Attack);
}

void CpUI_UnitModel::Look(bool bRight) {
    // The exchange stores the new side and returns the old one; if they are equal, a further half
    // turn would be wrong. The checks before it leave the flag alone while nobody is there.
    if (!m_Unit || !m_Unit->m_GameObject || std::exchange(m_bLooksRight, bRight) == bRight) return;
    m_Unit->m_GameObject->SetAngles(m_Unit->m_GameObject->Angles() + Vec3(0, 180, 0));
}

// In a place of a window everybody stands on the same ground, and who is too tall for it is shown smaller.
void CpUI_UnitModel::Face() {
    const CpActCtrl& body = *m_Unit->m_ActCtrl;
    const Ref<Object>& model = m_Unit->m_GameObject;
    // Has to come before the measuring, as the height is taken from world positions and depends on
    // the scale.
    model->SetScale(body.ScaleInUI);
    if (m_Place) {
        constexpr float MostHeight = 1.9f;
        float fHeight = (body.Dummy_Head->WorldPosition() - model->WorldPosition()).y;
        // A height of 2.375 gives 1.9 / 2.375 = 0.8 of the scale; at 1.9 or less the limit of 1
        // keeps small ones from being enlarged.
        return model->SetScale(body.ScaleInUI * std::min(1.0f, MostHeight / fHeight));
    }
    // A model may bring its own point to look at; otherwise the middle of the body is used.
    Ref<Object> aim = model->FindBelow("view_CamPosition");
    if (!aim) aim = body.Dummy_Center;
    Object& camera = m_camUnit->Owner();
    camera.SetWorldRotation(LookAlong(aim->WorldPosition() - camera.WorldPosition()));
}

// Turns two opposite corners of the place into shares of the screen. On a screen 1000 wide, a
// place from 200 to 500 gives x 0.2 and width 0.3. Being worked out anew each time, it follows a
// window that moves or a screen that changes size.
void CpUI_UnitModel::OnAfterUpdate() {
    Ref<Camera> window = m_Place ? Camera::Showing(m_Place->Owner().Layer()) : nullptr;
    if (!window) return;
    Rect area = m_Place->LocalArea();
    const Object& place = m_Place->Owner();
    Vec2 screen(Screen::Width(), Screen::Height());
    Vec2 from = Vec2(window->ToScreen(place.ToWorld({area.x, area.y, 0}))) / screen;
    Vec2 to = Vec2(window->ToScreen(place.ToWorld({area.x + area.width, area.y + area.height, 0}))) / screen;
    m_camUnit->SetScreenPart({from.x, from.y, to.x - from.x, to.y - from.y});
}
