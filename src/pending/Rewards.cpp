#include "pending/NotBuiltYet.h"
#include "rewards/CpUI_Store_Reward.h"

PENDING void CpUI_Store_Reward::Show(bool bShow, eRewardType) {
    if (bShow) NotBuiltYet();
}
