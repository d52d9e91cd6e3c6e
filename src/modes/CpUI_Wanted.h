#pragma once

#include "data/tables/WantedTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The board with the posters of today's wanted monsters.

// A poster: who it is, who helps him, and what he is worth.
class CpUI_Wanted_Item : public Component {
public:
    void UpdateUI(const CWantedData& wanted);

    Ref<Label> m_Title, m_Desc, m_Reward;
    Ref<Picture> m_RewardIcon;
    Array<Ref<CpUI_UnitIcon>, 5> m_aUnitIcon;
    FIELDS(m_Title, m_Desc, m_Reward, m_RewardIcon, m_aUnitIcon)

private:
    void PlaceHelpers();
};

class CpUI_Wanted : public Window<CpUI_Wanted> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Wanted", .vPos{0, 0, -40}};
    static void Show(bool bShow);

    void OnCreated() override;
    void UpdateUI();

    Ref<CpUIList> m_CpUIList;
    Array<Ref<CpUI_Wanted_Item>, 8> m_aItem;
    Ref<Label> m_ulWantedCount;
    Ref<CpUI_ItemSlot> m_ArousalSlot; // what every one of them may have on him
    FIELDS(m_CpUIList, m_ulWantedCount, m_ArousalSlot)
};
