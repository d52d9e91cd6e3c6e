/*
 * Declares a window that works from the table row alone, so the player needs no record of the
 * quest yet.
 */
#pragma once

#include "data/tables/QuestTbl.h"
#include "rewards/CpUI_RewardSlot.h"
#include "ui/Window.h"

// What a quest that begins asks for, and what it will bring.

class CpUI_QuestReward : public Window<CpUI_QuestReward> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Quest_Reward", .eRoot = eUIRoot::Normal, .vPos{0, 0, -110}};

    // Without a row nothing opens; for closing, the row isn't looked at.
    static void Show(bool bShow, Row<CQuestData> questTbl);

    Ref<Sprite> m_Icon;
    Ref<Label> m_ulName, m_ulGoal, m_ulDesc;
    // Slot i belongs to aReward[i] of the quest.
    Array<Ref<CpUI_RewardSlot>, 3> m_aReward;
    FIELDS(m_Icon, m_ulName, m_ulGoal, m_ulDesc, m_aReward)

private:
    void UpdateUI(const CQuestData& quest);
    void UpdateUI_RewardItem(const CQuestData& quest);
};
