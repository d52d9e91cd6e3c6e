#pragma once

#include "battle/hud/CpUI_Battle_ED_Party.h"
#include "platform/scene/Collider.h"
#include "ui/Window.h"

// In the endless dungeon: the parties that are left, and which one goes on.

class CpUI_BattleEndless : public Window<CpUI_BattleEndless> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Endless_UI", .bFadeIn = false};

    static void Show(bool bShow);
    static void UpdateUI();
    // Goes home with what has been won; nothing happens while both sides still stand.
    static void GiveUp();

    Array<Ref<CpUI_Battle_ED_Party>, 4> m_aED_Pary;
    Array<Ref<Label>, 4> m_aSelectLabel, m_ulTeamDie;
    Array<Ref<Collider>, 4> m_goButtonCollider;
    Ref<Label> m_ulGiveUp, m_ulStringPartytoggle;
    FIELDS(m_aED_Pary, m_aSelectLabel, m_ulTeamDie, m_goButtonCollider, m_ulGiveUp, m_ulStringPartytoggle)
};
