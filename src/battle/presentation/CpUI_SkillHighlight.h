#pragma once

#include "data/tables/UnitTbl.h"
#include "platform/ui/Picture.h"
#include "ui/Window.h"

// The portraits of those who use a special skill, while the battle behind them stands nearly still. When it
// is gone, the close-up goes on.

class ClipPlayer;
class CUnit;

class CpUI_SkillHighlight : public Window<CpUI_SkillHighlight> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_SkillHighlight",
                                     .eRoot = eUIRoot::Normal,
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "CpUI_Store 없음 Prefabs/UI/pf_SkillHighlight"};

    static constexpr float SpeedBehind = 0.01f; // of the battle

    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    // One hero, or without a row all who strike together; false when there is nothing to show.
    static bool Play(Row<CUnitData> data);
    // Who could strike together now, and how many they are.
    static bool IsReadyForCombo(const Ref<CUnit>& ally);
    static int Get_ComboCount();

    Ref<Object> m_goParent;
    FIELDS(m_goParent)

    void OnFirstFrame() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    bool ShowPortraits(const List<Row<CUnitData>>& heroes);

    Ref<ClipPlayer> m_Animation; // it ends with this one
};

// On the performance of so many heroes.
class CpUI_SkillHighlight_Efx : public Component {
public:
    List<Ref<Picture>> m_goMaterial; // a portrait each
    FIELDS(m_goMaterial)
};
