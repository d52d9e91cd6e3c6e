#pragma once

#include "party/CpUI_PartyGrid.h"
#include "ui/Window.h"

// Both sides of a fight in the arena, which the player begins here.

class CpUI_BattleArena_Preview : public Window<CpUI_BattleArena_Preview> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_BattleArena_Preview", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    // Against one of BattleArena::m_aEnemy, whom the button will fight.
    static void Show(bool bShow, int nValue);

    Ref<CpUI_BothSides> m_cpSides;
    FIELDS(m_cpSides)
};
