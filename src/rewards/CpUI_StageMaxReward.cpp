/*
 * Draws the reward for a stage's last level from the stage's table, and the progress from its
 * experience. It keeps nothing between calls, so it can be called again whenever the stage has
 * changed.
 */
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
    ShownReward::Of(tbl.nMaxlv_Kind, tbl.Maxlv_Code, tbl.nMaxlv_Count)
        .ShowOn(m_RewardMaxItem, m_RewardMaxUnit);
    m_ulMaxRewardCnt->SetText(fmt::format("{} / {}", nExp, tbl.nDungeonExp));
    // The same two numbers as in the text: 300 of 1200 fills a quarter.
    m_usStageMaxLvGague->SetFillAmount(
        ShareOf(static_cast<float>(nExp), static_cast<float>(tbl.nDungeonExp)));
    m_usStageMaxLvGague->SetActive(true);
    Result::SetReady(m_usStageMaxLvButton, Stage::m_Stage->HasMaxReward());
}
