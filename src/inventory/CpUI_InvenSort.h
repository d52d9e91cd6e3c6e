#pragma once

#include "platform/ui/Sprite.h"
#include "player/sort/InvenSort.h"
#include "ui/CpCenterOnChild.h"
#include "ui/Window.h"

// The wheel with all orders of a kind of possessions. One that is tapped comes onto the line in its middle;
// tapped there, it is chosen.

class CpUI_InvenSort : public Window<CpUI_InvenSort> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "InvenSort", .vPos{0, 0, -20}, .bFadeIn = false};
    static void Show(bool bShow, eInven kind);
    static void Leave() { Show(false, {}); }
    void Click(int nEntry);

    void OnCreated() override;
    void OnUpdate() override;

    Ref<Object> m_goBox;
    Ref<CpCenterOnChild> m_Wheel;
    Array<Ref<Sprite>, 8> m_aEntry;
    FIELDS(m_goBox, m_Wheel, m_aEntry)

private:
    void UpdateUI(eInven kind);

    eInven m_kind = eInven::CNT;
    Ref<Object> m_OnLine; // none while the wheel turns
};
