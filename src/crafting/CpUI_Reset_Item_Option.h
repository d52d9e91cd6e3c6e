#pragma once

#include "tooltips/CpUI_ItemLines.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window that lists which options an item can have, between which values and at which levels; not those
// that it has. Where the player changes them, it also has the buttons to pay. CpResetItemOption opens it.

class CpUI_Reset_Item_Option : public Window<CpUI_Reset_Item_Option> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Item_Reset_Option", .vPos{0, 0, -70}};
    static void Show(bool bShow);

    Ref<Label> m_ulItemResetOptionTitle;
    Ref<Sprite> m_usItemResetOptionMark;
    Ref<CpUI_ItemSlot> m_ResetItem;
    Ref<CpUI_ItemLines> m_ItemOptions;
    Ref<Object> m_goButtons; // gold, ticket, cancel
    Ref<Object> m_goGrade;   // steps through the grades of a soul stone
    FIELDS(m_ulItemResetOptionTitle, m_usItemResetOptionMark, m_ResetItem, m_ItemOptions, m_goButtons,
           m_goGrade)

private:
    void UpdateUI();
    void UpdateStyle(const CItemData& item);
};
