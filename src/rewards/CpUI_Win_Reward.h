#pragma once

#include "rewards/CpUI_RewardSlot.h"

// A reward in the result of a battle. A flash comes first, then the reward, and its name last.

class CpUI_Win_Reward : public Component {
public:
    // False for what can't be shown. The steps wait in the queue of the row that it stands in.
    bool Show(const REWARD& reward, const Ref<Object>& row);

    Ref<CpUI_RewardSlot> m_Slot;
    Ref<Object> m_goIconEfx;
    FIELDS(m_Slot, m_goIconEfx)
};
