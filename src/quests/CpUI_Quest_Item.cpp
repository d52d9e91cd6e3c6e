/*
 * Draws one row of a quest list, and lends its ShowReward to the other quest windows. The fixed
 * texts are set once on creation, SetIdx gives the buttons their number, and UpdateUI redraws the
 * rest from the quest. It first corrects the quest's own record, so drawing a row can change the
 * state that the button then goes by.
 */
#include "quests/CpUI_Quest_Item.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "quests/Quest.h"
#include "quests/QuestRewards.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_Quest_Item)

bool ShowReward(const Ref<CpUI_RewardSlot>& slot, const sQuestRewardInfo& reward) {
    // The slot is filled only if the reward has a code to show, and stays hidden if either step
    // fails. Callers add up the result to count the slots in use.
    bool bShown =
        HasShownCode(reward) && slot->UpdateData(ShownReward::Of(reward.nType, reward.Code, reward.nCnt));
    slot->SetActive(bShown);
    return bShown;
}

void CpUI_Quest_Item::OnCreated() {
    Utility::SetTextWithFont(m_ulReward, KW::Get("STR_QUEST_01"));
    Utility::SetTextWithFont(m_ulNavi, KW::Get("STR_QUEST_02"));
}

void CpUI_Quest_Item::SetIdx(int nUIIdx) {
    // Both buttons carry the same number, so it doesn't matter which of them is showing.
    m_BtnReward->Owner().Get<CpCmd>()->Value[0] = m_BtnNavi->Owner().Get<CpCmd>()->Value[0] = nUIIdx;
}

// The server may count beyond the goal, and what is reached can be claimed at once.
static void StopAtGoal(CQuest& quest) {
    if (quest.m_Data.nGoalCnt <= quest.m_Tbl->nTargetValue) return;
    quest.m_Data.nGoalCnt = quest.m_Tbl->nTargetValue;
    // With a goal of 10, a count of 12 becomes 10 and a running quest turns to Reward. One that
    // was already claimed keeps its state.
    if (Quest::StateOf(quest) == eQuestState::Play) quest.m_Data.byState = eQuestState::Reward;
}

void CpUI_Quest_Item::UpdateUI(const Shared<CQuest>& quest) {
    if (!quest || !quest->m_Tbl) return;
    StopAtGoal(*quest);
    const CQuestData& tbl = *quest->m_Tbl;
    m_Icon->SetPicture(Quest::GetQuestIconCode(&tbl));
    Utility::SetTextWithFont(m_Name, tbl.Name[CurLanguage]);
    Utility::SetTextWithFont(m_Goal, tbl.Purpose[CurLanguage]);

    bool bReached = Quest::StateOf(*quest) != eQuestState::Play;
    m_GoalCnt->SetText(
        Format("{0}{1:n0}/{2:n0}", bReached ? "[FFB800]" : "", quest->m_Data.nGoalCnt, tbl.nTargetValue));
    // Hidden at a count of 0, and for a quest without a target.
    m_Gauge->SetActive(quest->m_Data.nGoalCnt != 0 && tbl.nTargetValue != 0);
    m_Gauge->SetFillAmount(
        ShareOf(static_cast<float>(quest->m_Data.nGoalCnt), static_cast<float>(tbl.nTargetValue)));
    for (int i = 0; i < std::ssize(m_aReward); ++i) ShowReward(m_aReward[i], tbl.aReward[i]);
    UpdateUI_Button(*quest);
}

// A quest that leads nowhere shows what will be there: a grey button for its reward.
void CpUI_Quest_Item::UpdateUI_Button(const CQuest& quest) {
    eQuestState state = Quest::StateOf(quest);
    // Only a running quest with a way shows the way button. The other button covers the rest: a
    // running quest without a way, one to be claimed, and a claimed one, which also gets the clear
    // mark.
    bool bLeads = state == eQuestState::Play && quest.m_Tbl->eNaviType != eQuestNaviType::NaviNotUse;
    m_BtnNavi->SetActive(bLeads);
    m_BtnReward->SetActive(!bLeads);
    m_BtnReward->SetPicture(state == eQuestState::Reward ? "Btn_RN02" : "Btn_RN05");
    m_Clear->SetActive(state == eQuestState::Clear);
    m_Frame->SetPicture(state == eQuestState::Play ? "Frame_List01_02" : "Frame_List01_03");
}
