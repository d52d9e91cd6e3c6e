#pragma once

#include "ui/Window.h"

// The window of the player's heroes and parties.

class CpUI_Party : public Window<CpUI_Party> {
public:
    enum class eState {
        HeroManagement,
        EditParty,
        SelectLeader,
        SelectFriend,
        EditBattleArenaParty,
        EnterWanted,
        EnterRaid,
        EnterTrialTower,
        EnterEndlessDungeon,
        SellHero,
        ExtractHero,
        EnterBattleArena_Atk,
        EnterHallOfHeroes,
        SelectingFriend,
        EnterLabyrinth,
        EnterGuildRaid,
        EditGuildWarParty,
        EnterDefenseDungeon,
        EnterRealTimeRaid,
        EnterEventDungeon,
        CNT
    };
    static inline eState UIState = eState::HeroManagement;

    void UpdateUI();
};
