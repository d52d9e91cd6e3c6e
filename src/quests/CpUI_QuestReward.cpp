/*
 * Shows a quest from its table row and, when closed, has the quest window redrawn if that is open.
 */
#include "quests/CpUI_QuestReward.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "quests/CpUI_Quest.h"
#include "quests/Quest.h"
#include "quests/QuestRewards.h"

REGISTER(CpUI_QuestReward)

void CpUI_QuestReward::Show(bool bShow, Row<CQuestData> questTbl) {
    if (bShow) {
        if (questTbl && Open()) m_This->UpdateUI(*questTbl);
    } else if (m_This) {
        Close();
        // Shown again with the state it already has, so that its tab stays.
        if (CpUI_Quest::IsShow()) CpUI_Quest::Show(true, CpUI_Quest::m_UIState);
    }
}

void CpUI_QuestReward::UpdateUI(const CQuestData& quest) {
    Utility::SetTextWithFont(m_ulName, quest.Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulGoal, quest.Purpose[CurLanguage]);
    Utility::SetTextWithFont(m_ulDesc, Q_KW::Get(quest.Substance));
    m_Icon->SetPicture(Quest::GetQuestIconCode(&quest));
    UpdateUI_RewardItem(quest);
}

// The first of three stands in the middle.
void CpUI_QuestReward::UpdateUI_RewardItem(const CQuestData& quest) {
    constexpr float Pair[] = {-75, 75, 0}, Others[] = {0, -150, 150};
    constexpr float Height = -149;
    int nShown = 0;
    for (int i = 0; i < std::ssize(m_aReward); ++i) nShown += ShowReward(m_aReward[i], quest.aReward[i]);
    // Two rewards stand at -75 and 75, a single one at 0, three at 0, -150 and 150. This counts on
    // the rewards filling the row from the front, as the place goes by the index and not by what
    // is shown.
    for (int i = 0; i < std::ssize(m_aReward); ++i)
        m_aReward[i]->Owner().SetPosition({(nShown == 2 ? Pair : Others)[i], Height, -1});
}
