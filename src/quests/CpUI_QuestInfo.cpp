/*
 * Fills the details window of one quest from its table row. The rewards take two passes: the first
 * fills the slots and counts those that show something, the second spreads just these over the
 * row.
 */
#include "quests/CpUI_QuestInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "quests/Quest.h"
#include "quests/QuestRewards.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_QuestInfo)

void CpUI_QuestInfo::Show(bool bShow, const Shared<CQuest>& quest) {
    if (!bShow) return Close();
    if (!quest || !quest->m_Tbl || !Open()) return;
    const CQuestData& tbl = *quest->m_Tbl;
    std::string strGoal(tbl.Purpose[CurLanguage]);
    // Line breaks in the goal become spaces here, so that it runs on as one text.
    std::ranges::replace(strGoal, '\n', ' ');
    Utility::SetTextWithFont(m_This->m_Name, tbl.Name[CurLanguage]);
    Utility::SetTextWithFont(m_This->m_Goal, strGoal);
    Utility::SetTextWithFont(m_This->m_Desc, Q_KW::Get(tbl.Substance));
    m_This->m_Icon->SetPicture(Quest::GetQuestIconCode(&tbl));
    int nShown = 0;
    for (int i = 0; i < std::ssize(tbl.aReward); ++i)
        nShown += ShowReward(m_This->m_aReward[i], tbl.aReward[i]);
    // Hidden slots take no place: nth counts only the active ones, and nShown has to be final
    // before the first is placed.
    for (int nth = 0; const Ref<CpUI_RewardSlot>& slot : m_This->m_aReward)
        if (slot->Owner().IsActiveSelf()) slot->Owner().SetX(PlaceInRow(nth++, nShown, 220));
}
