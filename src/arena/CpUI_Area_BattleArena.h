#pragma once

#include "data/tables/BArenaTbl.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "world/RankingRows.h"

// The arena's board on the world map: how the player stands, and what each class brings to those who reach
// it.

// What the heroes of a class are better at.
class CpUI_Area_Arena_BuffInfo_Item : public Component {
public:
    void UpdateUI(const CBArenaData& arenaClass);

    Ref<Picture> m_ArenaClass;
    Ref<Label> m_ClassText;
    Array<Ref<Label>, 3> m_aBuff;
    FIELDS(m_ArenaClass, m_ClassText, m_aBuff)
};

class CpUI_Area_BattleArena : public Window<CpUI_Area_BattleArena> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Map_Area_BattleArena"};

    // Its page. The kingdoms have none yet.
    enum class eBattleArenaUIState { MyRank, Velmora, Ostmar, Reward, CNT };
    static void Show(bool bShow, eBattleArenaUIState state = eBattleArenaUIState::MyRank,
                     bool bDestroyImmediately = false);

    void OnCreated() override;

    Array<Ref<Sprite>, 2> m_aTab; // MyRank, Reward
    Ref<Label> m_InfoMessage;
    Ref<Object> m_ArenaTab_MyRank, m_ArenaTab_Reward;
    // The player
    Ref<Label> m_ArenaTab_Rank, m_ArenaTab_ClassText;
    Ref<Picture> m_ArenaTab_Class;
    Ref<CpUI_UnitIcon> m_ArenaTab_MyRank_UnitIcon;
    // The classes, the best first
    Ref<CpUIList> m_CpUIList_BattleArenaBuff, m_CpUIList_BattleArenaReward;
    List<Ref<CpUI_Area_Arena_BuffInfo_Item>> m_aItem_BattleArenaBuff;
    List<Ref<CpUI_BattleInfo_Reward_Item>> m_aItem_BattleArenaReward;
    FIELDS(m_aTab, m_InfoMessage, m_ArenaTab_MyRank, m_ArenaTab_Reward, m_ArenaTab_Rank, m_ArenaTab_ClassText,
           m_ArenaTab_Class, m_ArenaTab_MyRank_UnitIcon, m_CpUIList_BattleArenaBuff,
           m_CpUIList_BattleArenaReward, m_aItem_BattleArenaBuff, m_aItem_BattleArenaReward)

private:
    void UpdateUI_BattleArena(eBattleArenaUIState state);
    void ShowOwnRank();
};
