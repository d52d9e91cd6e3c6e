#include "pending/NotBuiltYet.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "rewards/CpUI_Store_Reward.h"

PENDING void CpUI_Reward_ExtractUnit::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Reward_ExtractUnit::Init() { NotBuiltYet(); }

PENDING bool CpUI_Reward_Quest::IsPlay() { return false; }

PENDING void CpUI_Reward_QuickBattle::Init() { NotBuiltYet(); }

PENDING void CpUI_Store_Reward::Show(bool bShow, eRewardType) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Reward::CheckDefeatGuide() {}
PENDING void CpUI_Reward::UpdateUI_DefeatGuide() {}
PENDING void CpUI_Reward_Quest::Begin(RewardSys::eType) { NotBuiltYet(); }
PENDING void CpUI_Reward_Quest::End() {}
PENDING void CpUI_Reward_QuickBattle::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Reward_QuickBattle::UpdateUI_StageMaxLvReward() {}
