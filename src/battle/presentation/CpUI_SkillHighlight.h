#pragma once

#include "data/tables/UnitTbl.h"
#include "ui/Window.h"

// The portraits of those who use a special skill, while the battle behind them stands nearly still. When it
// is gone, the close-up goes on.

class CpUI_SkillHighlight : public Window<CpUI_SkillHighlight> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_SkillHighlight", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    // One hero, or without a row all who strike together; false when there is nothing to show.
    static bool Play(Row<CUnitData> data);
    // How many heroes could strike together now.
    static int Get_ComboCount();

    Ref<Object> m_goParent;
    FIELDS(m_goParent)

    void OnUpdate() override;
    void OnDestroyed() override;
};
