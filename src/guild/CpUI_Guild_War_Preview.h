#pragma once

#include "party/CpUI_PartyGrid.h"
#include "ui/Window.h"

// Both sides of an attack in the guild war, which the player begins here: three parties each, and the flags
// that are at stake.

class CpUI_Guild_War_Preview : public Window<CpUI_Guild_War_Preview> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Guild_War_Preview", .eRoot = eUIRoot::Normal, .vPos{0, 0, -20}, .bFadeIn = false};

    // Against Guild::m_WarEnemyParty. An open one shows what has arrived since.
    static void Show(bool bShow);

    Ref<CpUI_BothSides> m_cpSides;
    Array<Ref<Sprite>, 3> m_usAllyFlag, m_usEnemyFlag;
    FIELDS(m_cpSides, m_usAllyFlag, m_usEnemyFlag)
};
