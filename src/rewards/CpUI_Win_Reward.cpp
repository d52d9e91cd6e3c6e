/*
 * Fills the slot of a reward, then queues flash, icon and name at 2, 2.4 and 3.6 seconds.
 */
#include "rewards/CpUI_Win_Reward.h"

#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Win_Reward)

bool CpUI_Win_Reward::Show(const REWARD& reward, const Ref<Object>& row) {
    constexpr float Flash = 2, Icon = 2.4f, Name = 3.6f;
    SetActive(false);
    m_Slot->SetActive(false);
    REWARD counted = reward;
    // Some rewards carry their count only in nCnt; the slot gets a copy, and the caller's reward
    // stays as it is.
    if (counted.nOverlapedCnt == 0) counted.nOverlapedCnt = counted.nCnt;
    if (!m_Slot->UpdateData(counted)) return false;
    m_goIconEfx->SetActive(eRewardType(reward.byType) <= eRewardType::Card); // money is nothing special
    CpTweenCmd::Active(row, &Owner(), true, Flash);
    CpTweenCmd::Active(row, m_Slot, true, Icon);
    CpTweenCmd::Alpha(m_Slot->m_ulName, 0, 0);
    CpTweenCmd::SetAlpha(row, m_Slot->m_ulName, 0.4f, 1, 0, Name);
    return true;
}
