#pragma once

#include "heroes/CpUI_UnitSlot.h"
#include "player/model/CBattleRoomData.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The battles of the hall of heroes: all that the player may join, with his own above them, and a look into
// one of them. What it shows and where its buttons lead stands in BattleRecord.h.

class CpUI_HallOfHeroes_Gift;
class CpUI_HallOfHeroesList_Item;
class CpUI_HallOfHeroesInfo_Item;

class CpUI_HallOfHeroes : public Window<CpUI_HallOfHeroes> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_HallOfHeroes", .bFadeIn = false};

    // Summon is the page of CpUI_HallOfHeroes_Summon.
    enum class eUIState { Default, Info, Summon, CNT };
    static inline eUIState m_UIState = eUIState::CNT; // the page that was open last

    static void Show(bool bShow, eUIState nState = eUIState::Default);
    // What a row of the list shows; none when there is no such row.
    static Shared<CBattleRoomData> RoomAt(int nListIdx);

    void OnCreated() override;

    // All battles
    Ref<Object> m_goListRoot;
    Ref<CpUIList> m_CpUIList_List;
    Ref<CpUI_HallOfHeroesList_Item> m_MyList; // the player's own
    Ref<Object> m_goEmptyMyInfo, m_goEmptyList;
    Ref<CpUI_HallOfHeroes_Gift> m_Gift;

    // One of them
    Ref<Object> m_goInfoRoot, m_goBattleInfo;
    Ref<CpUIList> m_CpUIList_Info;
    Array<Ref<CpUI_UnitSlot>, 5> m_aEnemyUnitSlot; // the boss first
    Array<Ref<Object>, 5> m_goEnemyUnitMask;       // over those who have fallen
    Ref<Label> m_ulEnemyBossName, m_ulEnemyBossLevel, m_ulSelecBattleTime;
    Ref<Object> m_goInfoBattleStart, m_goInfoBattleEnd;
    FIELDS(m_goListRoot, m_CpUIList_List, m_MyList, m_goEmptyMyInfo, m_goEmptyList, m_Gift, m_goInfoRoot,
           m_goBattleInfo, m_CpUIList_Info, m_aEnemyUnitSlot, m_goEnemyUnitMask, m_ulEnemyBossName,
           m_ulEnemyBossLevel, m_ulSelecBattleTime, m_goInfoBattleStart, m_goInfoBattleEnd)

private:
    void UpdateUI_List();
    void UpdateUI_BattleInfo();
    void UpdateUI_Time();
    void UpdateUI_Enemies();
    void UpdateUI_Enemy(int nSlot, const MOB_GEN_INFO& enemy);

    Array<Ref<CpUI_HallOfHeroesList_Item>, 7> m_aCpUI_List;
    Array<Ref<CpUI_HallOfHeroesInfo_Item>, 7> m_aCpUI_Info;
};
