#pragma once

#include "data/tables/QuestTbl.h"
#include "rewards/CpUI_RewardSlot.h"

// What a quest brings, as its windows show it.

// Codes of another length stand for nothing that could be shown or take up room.
constexpr bool HasShownCode(const sQuestRewardInfo& reward) { return reward.Code.size() == 9; }
// Hides the slot, and is false, when there is nothing to show.
bool ShowReward(const Ref<CpUI_RewardSlot>& slot, const sQuestRewardInfo& reward);
