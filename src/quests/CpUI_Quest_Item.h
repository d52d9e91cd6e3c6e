#pragma once

#include "player/model/CQuest.h"
#include "rewards/CpUI_RewardSlot.h"

// One quest in a list: what is to be done, how far it is, what it brings, and the button that claims the
// reward or leads to where it is done. The windows of quests and of special events show it.

class CpUI_Quest_Item : public Component {
public:
    void UpdateUI(const Shared<CQuest>& quest);
    // What its buttons pass to Quest.
    void SetIdx(int nUIIdx);

    void OnCreated() override;

    Ref<Sprite> m_Icon, m_Frame;
    Ref<Label> m_Name, m_Goal, m_GoalCnt;
    Ref<Sprite> m_Gauge;
    Array<Ref<CpUI_RewardSlot>, 3> m_aReward;
    Ref<Sprite> m_BtnReward, m_BtnNavi;
    Ref<Label> m_ulReward, m_ulNavi;
    Ref<Object> m_Clear;
    FIELDS(m_Icon, m_Frame, m_Name, m_Goal, m_GoalCnt, m_Gauge, m_aReward, m_BtnReward, m_BtnNavi, m_ulReward,
           m_ulNavi, m_Clear)

private:
    void UpdateUI_Button(const CQuest& quest);
};
