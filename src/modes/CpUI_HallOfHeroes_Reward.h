#pragma once

#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "ui/Window.h"

// After enough summons three heroes offer to join, and the player chooses one. He may ask for others a few
// times. It opens from both pages of the hall of heroes.

class CpUI_HallOfHeroes_Reward : public Window<CpUI_HallOfHeroes_Reward> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_HallOfHeroes_Reward", .eRoot = eUIRoot::Normal, .vPos{0, 0, -60}};

    static void Show(bool bShow, int nRefreshes = 0);

    Array<Ref<CpUI_TooltipUnitEvolution>, 3> m_aRewardUnit;
    Ref<Object> m_goAdditionalHeroRefreshBtn, m_ulRefreshCountEmpty;
    Ref<Label> m_ulAdditionalHeroRefreshCount;
    FIELDS(m_aRewardUnit, m_goAdditionalHeroRefreshBtn, m_ulRefreshCountEmpty, m_ulAdditionalHeroRefreshCount)
};
