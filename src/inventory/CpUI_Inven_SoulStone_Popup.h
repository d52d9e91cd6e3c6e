#pragma once

#include "player/model/CItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The soul stones that the player owns and isn't about to mix, to look at.

class CpUI_Inven_SoulStone_Popup : public Window<CpUI_Inven_SoulStone_Popup> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Inven_SoulStone_PopUp", .vPos{5, 0, -20}, .bFadeIn = false, .bStays = true};
    static void Show(bool bShow);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList_Item;
    FIELDS(m_CpUIList_Item)

private:
    void UpdateUI();

    Array<Ref<CpUI_ItemSlot>, 45> m_aItem;
    List<Shared<CItem>> m_aInvenItem;
};
