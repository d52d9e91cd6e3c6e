#include "rewards/CpUI_UserExp.h"

#include "core/Utility.h"
#include "data/tables/ExpTbl.h"
#include "player/User.h"

REGISTER(CpUI_UserExp)

// From 0 to 1; at the highest level there is nothing left to gain.
static float ShareOfLevel(bool bHighest) {
    Row<CUserExpData> next = bHighest ? nullptr : UserExpTbl::GetData(User::data.byLevel + 1);
    return next ? next->ShareOfWay(User::data.nExp) : 0;
}

void CpUI_UserExp::UpdateUI() {
    constexpr int Highest = 120;
    bool bHighest = User::data.byLevel >= Highest;
    m_ulUserLv->SetText(bHighest ? "MAX" : ToText(User::data.byLevel));
    Utility::SetTextWithFont(m_ulUserName, ToText(User::data.chName));
    Utility::SetWidgetPosFromWidget(Alignment::Right, m_ulLvTitle, m_ulUserLv, 1);
    Utility::SetWidgetPosFromWidget(Alignment::Right, m_ulUserLv, m_ulUserName, 10);
    float fShare = ShareOfLevel(bHighest);
    m_ulExp->SetText(fmt::format("{}%", static_cast<int>(fShare * 100)));
    m_usExpGauge->SetFillAmount(fShare);
}
