#pragma once

#include "platform/ui/Label.h"
#include "ui/Window.h"

// The pause of a battle, with the way out. Time stands still behind it, but not in the arena.

class CpUI_BattleOption : public Window<CpUI_BattleOption> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Option_Battle", .eRoot = eUIRoot::Normal, .vPos{0, 0, -20}};

    static void Show(bool bShow, bool bTimeScale);
    static void Leave() { Show(false, true); }
    // After a change of the options in it.
    static void UpdateUI();

    Ref<Object> m_goBtn, m_usPaused;
    Ref<Label> m_ulLeave; // what raids lose on the way out
    FIELDS(m_goBtn, m_usPaused, m_ulLeave)
};
