/*
 * Writes level, name and progress from User::data into the widgets, and treats a missing next row
 * as the highest level.
 */
#include "rewards/CpUI_UserExp.h"

#include "core/Utility.h"
#include "data/tables/ExpTbl.h"
#include "player/User.h"

REGISTER(CpUI_UserExp)

void CpUI_UserExp::UpdateUI() {
    Row<CUserExpData> next = UserExpTbl::GetData(User::data.byLevel + 1);
    m_ulUserLv->SetText(next ? ToText(User::data.byLevel) : "MAX");
    Utility::SetTextWithFont(m_ulUserName, ToText(User::data.chName));
    // From left to right, after the texts are set: the name is placed from the level, which must
    // already stand.
    Utility::SetWidgetPosFromWidget(Alignment::Right, m_ulLvTitle, m_ulUserLv, 1);
    Utility::SetWidgetPosFromWidget(Alignment::Right, m_ulUserLv, m_ulUserName, 10);
    float fShare = next ? next->ShareOfWay(User::data.nExp) : 1; // there is nothing left to learn
    m_ulExp->SetText(fmt::format("{}%", static_cast<int>(fShare * 100)));
    m_usExpGauge->SetFillAmount(fShare);
}
