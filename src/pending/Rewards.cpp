#include "pending/NotBuiltYet.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "rewards/CpUI_Store_Reward.h"

PENDING bool CpUI_Reward::IsPlay() { return false; }

PENDING void CpUI_Reward_ExtractUnit::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Reward_ExtractUnit::Init() { NotBuiltYet(); }

PENDING bool CpUI_Reward_Quest::IsPlay() { return false; }

PENDING void CpUI_Reward_QuickBattle::Init() { NotBuiltYet(); }

PENDING void CpUI_Store_Reward::Show(bool bShow, eRewardType) {
    if (bShow) NotBuiltYet();
}
