#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "tour/Windows.h"

namespace {

REWARD Reward(eRewardType type, int nIdx, int nCount = 1) {
    REWARD reward;
    reward.byType = static_cast<std::uint8_t>(type);
    reward.wIdx = static_cast<std::uint16_t>(nIdx);
    reward.nOverlapedCnt = nCount;
    return reward;
}

void ShowExtracted(int nCount) {
    constexpr int items[] = {10, 11, 12, 23, 24, 28, 29, 38, 39, 40};
    List<REWARD> rewards;
    for (int i = 0; i < nCount; ++i) rewards.push_back(Reward(eRewardType::Item, items[i], 3 * i + 1));
    CpUI_Reward_ExtractUnit::Fill(rewards);
    CpUI_Reward_ExtractUnit::Show(true);
}

const Windows rewards{
    {"rewards-extracted-3", [] { ShowExtracted(3); }},
    {"rewards-extracted-7", [] { ShowExtracted(7); }},
    {"rewards-extracted-10", [] { ShowExtracted(10); }},
};

}
