#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "ui/slots/CpUI_ItemSlot.h"

// What the player reads before he enters a stage of the world map: who waits there, what there is to win,
// what it costs, and why he can't go in yet. It lies over the map, which fills it with Stage::m_Stage.

class CpUI_StageEnter_Info : public Component {
public:
    // bBlock: the stage is still locked.
    void UpdateUI(bool bBlock);

    Ref<CpUI_ItemSlot> m_RewardMaxItem; // for bringing the stage to its last level: an item
    Ref<CpUI_UnitIcon> m_RewardMaxUnit; // or a hero
    Array<Ref<CpUI_ItemSlot>, 5> m_RewardItem;
    Array<Ref<CpUI_UnitIcon>, 5> m_RewardUnit; // its monsters
    Ref<Sprite> m_usRank, m_usAttr;
    Ref<Label> m_ulStageName;
    Ref<Sprite> m_usGague; // the stage's experience
    Ref<Label> m_ulDungeonExp;
    Ref<Label> m_ulMaxInfo;        // what fills it
    Ref<Label> m_ulQuickBattleCnt; // tickets
    Ref<Label> m_ulEnterBtnDesc_1; // how strong a party should be
    Ref<Label> m_ulCost;           // of entering
    Ref<Label> m_ulLocked;         // why the buttons are grey
    Ref<Sprite> m_usEnter, m_usQuickBattle, m_usQuickBattle_5;
    FIELDS(m_RewardMaxItem, m_RewardMaxUnit, m_RewardItem, m_RewardUnit, m_usRank, m_usAttr, m_ulStageName,
           m_usGague, m_ulDungeonExp, m_ulMaxInfo, m_ulQuickBattleCnt, m_ulEnterBtnDesc_1, m_ulCost,
           m_ulLocked, m_usEnter, m_usQuickBattle, m_usQuickBattle_5)

private:
    void UpdateUI_BTN(bool bBlock);
    void ShowName();
};
