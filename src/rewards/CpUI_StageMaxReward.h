#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "ui/slots/CpUI_ItemSlot.h"

// What bringing the current stage to its last level pays, how far it is, and the button that claims it.

class CpUI_StageMaxReward : public Component {
public:
    // Nothing happens outside of stages.
    void UpdateUI();

    Ref<Label> m_ulMaxRewardTitle, m_ulMaxRewardCnt;
    Ref<CpUI_ItemSlot> m_RewardMaxItem;
    Ref<CpUI_UnitIcon> m_RewardMaxUnit;
    Ref<Sprite> m_usStageMaxLvGague;
    Ref<Sprite> m_usStageMaxLvButton;
    Ref<Label> m_ulStageMaxLvButtonReward;
    FIELDS(m_ulMaxRewardTitle, m_ulMaxRewardCnt, m_RewardMaxItem, m_RewardMaxUnit, m_usStageMaxLvGague,
           m_usStageMaxLvButton, m_ulStageMaxLvButtonReward)
};
