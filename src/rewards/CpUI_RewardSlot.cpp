/*
 * Shows one reward as a hero or an item with its name, or leaves the place empty. A raw REWARD is
 * first turned into a ShownReward, and the second overload does the drawing for both.
 */
#include "rewards/CpUI_RewardSlot.h"

#include "core/Utility.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_RewardSlot)

bool CpUI_RewardSlot::UpdateData(const REWARD& data) {
    ShownReward shown = ShownReward::Of(data);
    if (!UpdateData(shown)) return false;
    // Only this overload sets stars; kinds after Card leave them as they were.
    if (eRewardType(data.byType) <= eRewardType::Card) Icon::SetStars(m_usGrade, shown.Grade());
    return true;
}

bool CpUI_RewardSlot::UpdateData(const ShownReward& shown) {
    if (!shown) {
        Disable_Obj();
        return false;
    }
    if (shown.hero)
        m_cpUnit->UpdateUI(shown.hero, true, true, true);
    else
        m_cpItem->UpdateData(shown.item);
    // Both are set each time, so a slot used again drops its former kind.
    m_goUnit->SetActive(static_cast<bool>(shown.hero));
    m_goItem->SetActive(static_cast<bool>(shown.item));
    Utility::SetTextWithFont(m_ulName, shown.Name());
    return true;
}

void CpUI_RewardSlot::Disable_Obj() {
    m_goUnit->SetActive(false);
    m_goItem->SetActive(false);
    Utility::SetTextWithFont(m_ulName, "");
}
