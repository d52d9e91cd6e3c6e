/*
 * Reward windows that display nothing: opening or beginning one is reported, while closing,
 * loading and releasing pass in silence.
 */
#include "pending/NotBuiltYet.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Store_Reward.h"

PENDING bool CpUI_Reward::IsPlay() { return false; }

// Cmd_CloseStoreReward arrives here with bShow false, so it leaves no report; the type is ignored
// either way.
PENDING void CpUI_Store_Reward::Show(bool bShow, eRewardType) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Reward::Begin(RewardSys::eType) { NotBuiltYet(); }
PENDING void CpUI_Reward::End() {}
PENDING void CpUI_Reward::LoadRes() {}
PENDING void CpUI_Reward::ReleaseRes() {}
PENDING void CpUI_Reward::UpdateUI_Win_StageMaxLvReward() {}
PENDING void CpUI_Reward::StopEnterNextFloorCoroutine() {}
