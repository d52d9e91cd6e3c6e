/*
 * Declares a window that is opened with a quest and filled once from it.
 */
#pragma once

#include "player/model/CQuest.h"
#include "rewards/CpUI_RewardSlot.h"
#include "ui/Window.h"

// A small window that tells all about one quest.

class CpUI_QuestInfo : public Window<CpUI_QuestInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "QuestInfo", .eRoot = eUIRoot::Normal, .vPos{0, 0, -110}};

    // To close it no quest is needed; to open it without one, or with one that has no table row,
    // does nothing.
    static void Show(bool bShow, const Shared<CQuest>& quest = {});

    Ref<Sprite> m_Icon;
    Ref<Label> m_Name, m_Goal, m_Desc;
    Array<Ref<CpUI_RewardSlot>, 3> m_aReward;
    FIELDS(m_Icon, m_Name, m_Goal, m_Desc, m_aReward)
};
