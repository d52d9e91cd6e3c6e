#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "ui/slots/CpUI_ItemSlot.h"

// What the player reads before he enters a stage of the world map: who waits there, what there is to win,
// what it costs, and why he can't go in yet. It lies over the map, which fills it with Stage::m_Stage.

class CpUI_StageEnter_Info : public Component {
public:
    // bBlock: the stage is still locked.
    void UpdateUI(bool bBlock);
    // After a change of language.
    void UpdateUI_KW();

    Ref<Sprite> m_usLvMaxRewardComplete;
    Ref<CpUI_ItemSlot> m_RewardMaxItem; // for bringing the stage to its last level: an item
    Ref<CpUI_UnitIcon> m_RewardMaxUnit; // or a hero
    Array<Ref<CpUI_ItemSlot>, 5> m_RewardItem;
    Array<Ref<CpUI_UnitIcon>, 5> m_RewardUnit; // its monsters
    Ref<Sprite> m_usRank;
    Ref<Label> m_ulStageName, m_ulDungeonExp, m_ulMaxRewardTitle;
    Ref<Label> m_ulQuickBattleCnt, m_ulQuickBattleBtnTitle, m_ulQuickBattle5BtnTitle;
    Ref<Label> m_ulEnterBtnTitle, m_ulEnterBtnDesc_0, m_ulEnterBtnDesc_1;
    Ref<Label> m_ulUnitTitle, m_ulItemTitle;
    Ref<Sprite> m_usAttr, m_usGague;
    Ref<Sprite> m_usEnter, m_usQuickBattle, m_usQuickBattle_5;
    Ref<Label> m_ulCost;   // of entering
    Ref<Label> m_ulLocked; // why a button is grey
    FIELDS(m_usLvMaxRewardComplete, m_RewardMaxItem, m_RewardMaxUnit, m_RewardItem, m_RewardUnit, m_usRank,
           m_ulStageName, m_ulDungeonExp, m_ulMaxRewardTitle, m_ulQuickBattleCnt, m_ulQuickBattleBtnTitle,
           m_ulQuickBattle5BtnTitle, m_ulEnterBtnTitle, m_ulEnterBtnDesc_0, m_ulEnterBtnDesc_1, m_ulUnitTitle,
           m_ulItemTitle, m_usAttr, m_usGague, m_usEnter, m_usQuickBattle, m_usQuickBattle_5, m_ulCost,
           m_ulLocked)

private:
    void UpdateUI_BTN(bool bBlock);
    void ShowName();
    void ShowMonsters();
    void ShowItems();
};
