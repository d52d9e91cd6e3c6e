#pragma once

#include "heroes/CpUI_UnitSlot.h"
#include "platform/ui/Panel.h"
#include "player/model/CItem.h"
#include "ui/Window.h"

// The small way to reveal a hero or an item, as an entry of a list; CpUI_Store_Reward is the great one, over
// the whole screen. Nothing opens the small one yet.

class CpUI_StoreReward : public Window<CpUI_StoreReward> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Store_Reward", .vPos{0, 0, -60}, .bFadeIn = false};

    enum class eUIState { Unit, Item, Etc, CNT };
    static Ref<CpUI_StoreReward> Show(bool bShow, eUIState nState);

    static inline Shared<CUnitInfo> m_UnitInfo;
    static inline Shared<CItem> m_ItemInfo;

    Ref<Panel> m_BG, m_Unit, m_Item, m_MsgBox, m_Grade, m_TouchScreen;
    Ref<CpUI_UnitSlot> m_UnitSlot;
    Ref<Picture> m_ItemIcon;
    Ref<Sprite> m_ItemIconGrade, m_GradeImg;
    Ref<Label> m_ItemName;
    Array<Ref<Object>, 6> m_ItemGrade; // stars
    Array<Ref<Object>, 3> m_Effect;    // two grades share one
    FIELDS(m_BG, m_Unit, m_Item, m_MsgBox, m_Grade, m_TouchScreen, m_UnitSlot, m_ItemIcon, m_ItemIconGrade,
           m_GradeImg, m_ItemName, m_ItemGrade, m_Effect)

private:
    void UpdateUI(eUIState nState);
    void ShowItem(const CItemData& item);
    void Reveal(const Ref<Panel>& panel, eGrade grade);
};
