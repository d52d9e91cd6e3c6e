#pragma once

#include "heroes/CpUI_UnitSlot.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// Lets the player choose one of his heroes for something else. Each purpose offers those that it is for, and
// the screen that has opened the window takes the chosen one:
//
//     CpUI_InvenUnitPopUp::Show(true, CpUI_InvenUnitPopUp::eUIState::LeaderUnitSelect);
//     …
//     Shared<CUnitInfo> hero = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nRow);

class CpUI_InvenUnitPopUp : public Window<CpUI_InvenUnitPopUp> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Inven_Unit_PopUp", .vPos{0, 0, -40}};

    enum class eUIState {
        Default,
        PromotionEnableUnit,
        PromotionMaterialUnit,
        SuccessionEnableUnit,
        SuccessionMaterialUnit,
        TranscendenceEnableUnit,
        TranscendenceMaterialUnit,
        ItemMakeMaterialUnit,
        LeaderUnitSelect,
        UnitUpgradeSelect,
        EnchantEnableUnit,
        CNT
    };
    static inline eUIState m_eUIState = eUIState::Default; // of the last time that it was open
    static void Show(bool bShow, eUIState state);

    // The hero in a row; none when there is nobody.
    static Shared<CUnitInfo> GetUnitByUIIdx(int nListIdx);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Label> m_ulDefault; // when there is nobody to choose
    FIELDS(m_CpUIList, m_ulDefault)

private:
    void UpdateUI();

    Array<Ref<CpUI_UnitSlot>, 28> m_aUnit;
    List<Shared<CUnitInfo>> m_aInven;
};
