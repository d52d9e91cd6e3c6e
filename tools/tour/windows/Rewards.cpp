#include "battle/RewardSys.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "tour/Windows.h"

namespace {

using enum eRewardType;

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
    for (int i = 0; i < nCount; ++i) rewards.push_back(Reward(Item, items[i], 3 * i + 1));
    CpUI_Reward_ExtractUnit::Fill(rewards);
    CpUI_Reward_ExtractUnit::Show(true);
}

void ShowRewards(RewardSys::eType type, std::initializer_list<REWARD> rewards) {
    RewardSys::m_aReward = {};
    std::ranges::copy(rewards, RewardSys::m_aReward.begin());
    RewardSys::Begin(type);
}

const Windows rewards{
    {"rewards-extracted-3", [] { ShowExtracted(3); }},
    {"rewards-extracted-7", [] { ShowExtracted(7); }},
    {"rewards-extracted-10", [] { ShowExtracted(10); }},
    {"rewards-quest",
     [] {
         ShowRewards(RewardSys::eType::Quest, {Reward(Gold, 1, 12500), Reward(Unit, 5)});
     }},
    {"rewards-stage", [] { ShowRewards(RewardSys::eType::StageLvMax, {Reward(Item, 63)}); }},
    {"rewards-mission",
     [] {
         ShowRewards(RewardSys::eType::Mission_Page,
                     {Reward(Gem, 3, 50), Reward(Item, 54, 20), Reward(Card, 99)});
     }},
    {"rewards-six",
     [] {
         ShowRewards(RewardSys::eType::Reward,
                     {Reward(Unit, 17), Reward(Item, 75), Reward(Card, 100), Reward(GP, 4, 300),
                      Reward(HeroCoin, 2, 40), Reward(GCoin, 780, 1200)});
     }},
};

}
