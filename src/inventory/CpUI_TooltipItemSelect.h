#pragma once

#include "player/model/CItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// All the player's copies of an item, side by side. Nothing opens it yet.

class CpUI_TooltipItemSelect : public Window<CpUI_TooltipItemSelect> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Tooltip_Item_Select", .eRoot = eUIRoot::Normal, .vPos{0, 0, -30}, .bFadeIn = false};
    // Nothing happens without an item.
    static void Show(bool bShow, const Shared<CItem>& item);

    void OnCreated() override;

    Ref<Label> m_ulTitleName;
    Ref<CpUIList> m_CpUIList;
    FIELDS(m_ulTitleName, m_CpUIList)

private:
    void UpdateUI(const CItem& item);

    Array<Ref<CpUI_ItemSlot>, 45> m_aItem;
    List<Shared<CItem>> m_ItemList;
};
