#pragma once

#include "data/tables/GachaTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "platform/ui/Panel.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Lets the player choose one of the things in a magic jewel of his, or in a gift. Whoever opens it says
// which:
//
//     CpUI_SelectGacha::Serial = jewel->m_Data.Serial;
//     CpUI_SelectGacha::m_CItemData = jewel->m_Tbl;
//     CpUI_SelectGacha::Show(true);
//
// The server's reply closes it.

class CpUI_SelectGacha_Slot : public Component {
public:
    void UpdateUI(const sRewardInfo& choice, bool bChosen);

    Ref<Label> m_ulNmae;
    Ref<Sprite> m_usSelect;
    Ref<CpUI_UnitIcon> m_CpUI_UnitIcon;
    Ref<CpUI_CardSlot> m_CpUI_CardSlot;
    Ref<CpUI_ItemSlot> m_CpUI_ItemSlot;
    FIELDS(m_ulNmae, m_usSelect, m_CpUI_UnitIcon, m_CpUI_CardSlot, m_CpUI_ItemSlot)
};

class CpUI_SelectGacha : public Window<CpUI_SelectGacha> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Select_Gacha", .vPos{0, 0, -70}, .bFadeIn = false};

    static inline std::int64_t Serial = 0; // of the jewel, or of the gift
    static inline Row<CItemData> m_CItemData;
    static void Show(bool bShow);

    void SelectGachaSlot(int nListIdx);
    void SelectRequest() const;

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Label> m_ulTitle;
    Ref<Object> m_goBox, m_goChoose;
    Ref<Sprite> m_usFrame, m_usInset;
    Ref<Panel> m_View;
    FIELDS(m_CpUIList, m_ulTitle, m_goBox, m_goChoose, m_usFrame, m_usInset, m_View)

private:
    void UpdateUI();
    // Of the box, as much as its lines need.
    void FitHeight();

    List<sRewardInfo> m_aChoice;
    Array<Ref<CpUI_SelectGacha_Slot>, 30> m_aSelectGachaSlot;
    int nNum = 0; // the chosen one
};
