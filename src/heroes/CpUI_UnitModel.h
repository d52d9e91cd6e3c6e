#pragma once

#include "platform/render/Camera.h"
#include "platform/ui/Touch.h"
#include "platform/ui/Widget.h"
#include "player/model/CUnitInfo.h"

// A hero, a pet or a monster in person, in the middle of a window. He stands in front of a camera of his own,
// which shows him in the place of a widget. A finger that moves turns him round, a tap lets him strike:
//
//     <UnitPlace name="m_Model" Sprite.width="380" Sprite.height="420"/>
//
//     m_Model->Show(unit);

class CUnit;

class CpUI_UnitModel : public Component, public TouchListener {
public:
    // Takes the place of whoever stood there. Nobody for none.
    void Show(const Shared<CUnitInfo>& unitInfo);
    Ref<CUnit> Unit() const { return m_Unit; }
    // As he does after a won battle.
    void Celebrate();
    // In the size and at the height that his body asks for.
    void Face();

    void OnCreated() override;
    void OnAfterUpdate() override;
    void OnDestroyed() override { Show({}); }
    void OnDrag(const TouchInfo& touch) override;
    void OnClick(const TouchInfo&) override;

    Ref<Object> m_goUnitObj; // where he stands
    Ref<Camera> m_camUnit;   // sees nobody else
    Ref<Widget> m_Place;     // where he is seen; by itself the widget beside it, the whole screen without one
    FIELDS(m_goUnitObj, m_camUnit, m_Place)

private:
    bool IsThere(const CUnitInfo& info) const;
    void Enter(const CUnitInfo& info);
    void Look(bool bRight);

    Ref<CUnit> m_Unit;
    bool m_bLooksRight = true;
};
