#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "rewards/ShownReward.h"
#include "ui/slots/CpUI_ItemSlot.h"

// One reward with its name: a hero, an item, a card or money. The windows of quests, quick battles and
// defeats fill their rows with it:
//
//     <RewardSlot name="m_cpReward"/>
//
//     m_cpReward[i]->UpdateData(RewardSys::m_aReward[i]);

class CpUI_RewardSlot : public Component {
public:
    // False, and an empty place, for what can't be shown.
    bool UpdateData(const REWARD& data);
    bool UpdateData(const ShownReward& shown);
    void Disable_Obj();

    Ref<Object> m_goUnit, m_goItem;
    Ref<CpUI_UnitIcon> m_cpUnit;
    Ref<CpUI_ItemSlot> m_cpItem;
    // A template may leave out these two.
    Ref<Label> m_ulName;
    Ref<Sprite> m_usGrade;
    FIELDS(m_goUnit, m_goItem, m_cpUnit, m_cpItem, m_ulName, m_usGrade)
};
