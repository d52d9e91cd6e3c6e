#pragma once

#include "platform/render/Camera.h"
#include "platform/ui/Widget.h"
#include "player/model/CUnitInfo.h"

// A hero, a pet or a monster in person, in the middle of a window. He stands in front of a camera of his own,
// which shows him in the place of a widget:
//
//     <UnitModel name="m_Model" m_Place.width="380" m_Place.height="420"/>
//
//     m_Model->Show(unit);

class CUnit;

class CpUI_UnitModel : public Component {
public:
    // Takes the place of whoever stood there. Nobody for none.
    void Show(const Shared<CUnitInfo>& unitInfo);
    Ref<CUnit> Unit() const { return m_Unit; }

    void OnAfterUpdate() override;
    void OnDestroyed() override { Show({}); }

    Ref<Object> m_goUnitObj; // where he stands
    Ref<Camera> m_camUnit;   // sees nobody else
    Ref<Widget> m_Place;     // where he is seen; the whole screen without one
    FIELDS(m_goUnitObj, m_camUnit, m_Place)

private:
    void Face();

    Ref<CUnit> m_Unit;
};
