#pragma once

#include "data/tables/Effects.h"
#include "platform/ui/Label.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// All that the player's VIP grades add to his heroes, one line a kind.

class CpUI_VipBuffSlot : public Component {
public:
    void UpdateUI(const CONT_EFFECT& effect);

    Ref<Label> m_ulTitle, m_ulValue;
    FIELDS(m_ulTitle, m_ulValue)
};

class CpUI_VipBuffMsg : public Window<CpUI_VipBuffMsg> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "VipBuffMsg", .vPos{0, 0, -50}};
    static void Show(bool bShow);

    Ref<CpUIList> m_CpUIList;
    Array<Ref<CpUI_VipBuffSlot>, 12> m_aBuffSlot;
    Ref<Label> m_ulNone;
    FIELDS(m_CpUIList, m_aBuffSlot, m_ulNone)

private:
    void UpdateUI();

    List<CONT_EFFECT> m_aBuffList;
};
