#pragma once

#include "data/tables/StoreTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// Offers one draw beside eleven at once. Store::m_StoreData is what they have in common: the article after it
// in the table is the single draw, and the next one the eleven.

class CpUI_Store_Gacha_Draw : public Component {
public:
    void UpdateUI(const CStoreData& draw);

    Ref<Picture> m_utIcon;
    Ref<Label> m_ulName, m_ulDesc, m_ulGrade, m_ulPrice;
    Ref<Sprite> m_usMoney;
    FIELDS(m_utIcon, m_ulName, m_ulDesc, m_ulGrade, m_ulPrice, m_usMoney)
};

class CpUI_Store_Gacha : public Window<CpUI_Store_Gacha> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Store_Gacha", .vPos{0, 0, -60}};
    static void Show(bool bShow);

    Array<Ref<CpUI_Store_Gacha_Draw>, 2> m_aDraw;
    Ref<Object> m_goPopUp;
    FIELDS(m_aDraw, m_goPopUp)
};
