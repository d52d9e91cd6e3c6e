#include "rewards/CpUI_StageMaxReward.h"

#include "battle/Stage.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "rewards/ShownReward.h"
#include "rewards/result/Result.h"

REGISTER(CpUI_StageMaxReward)

void CpUI_StageMaxReward::UpdateUI() {
    if (!Stage::m_Stage || !Stage::m_Stage->tbl) return;
    const CStageData& tbl = *Stage::m_Stage->tbl;
    int nExp = Stage::m_Stage->Exp();
    Utility::SetTextWithFont(m_ulMaxRewardTitle, KW::Get("STR_MESSAGE_70"));
    Utility::SetTextWithFont(m_ulStageMaxLvButtonReward, KW::Get("STR_QUEST_01"));
    ShowReward(tbl);
    m_ulMaxRewardCnt->SetText(fmt::format("{} / {}", nExp, tbl.nDungeonExp));
    m_usStageMaxLvGague->SetFillAmount(
        ShareOf(static_cast<float>(nExp), static_cast<float>(tbl.nDungeonExp)));
    m_usStageMaxLvGague->SetActive(true);
    bool bReady = Stage::m_Stage->Level() == tbl.nLimitLv && nExp >= tbl.nDungeonExp;
    Result::SetReady(m_usStageMaxLvButton, bReady);
}

// What the tables don't know leaves the one before.
void CpUI_StageMaxReward::ShowReward(const CStageData& tbl) {
    ShownReward reward = ShownReward::Of(tbl.nMaxlv_Kind, tbl.Maxlv_Code, tbl.nMaxlv_Count);
    if (!reward) return;
    m_RewardMaxUnit->SetActive(static_cast<bool>(reward.hero));
    m_RewardMaxItem->SetActive(static_cast<bool>(reward.item));
    if (reward.hero) return m_RewardMaxUnit->UpdateUI(reward.hero, false, true, true);
    eItemType type = reward.item->m_Tbl->itemType;
    if (type == eItemType::Weapon || type == eItemType::Armor)
        m_RewardMaxItem->UpdateData(reward.item);
    else
        m_RewardMaxItem->UpdateMsgData(reward.item, tbl.nMaxlv_Count);
}
