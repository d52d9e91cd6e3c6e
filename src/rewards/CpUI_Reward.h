#pragma once

#include "battle/RewardSys.h"
#include "data/tables/DefeatGuideTbl.h"
#include "ui/Window.h"

// The window with the outcome of a battle.

class CpUI_Reward : public Window<CpUI_Reward> {
public:
    // RewardSys opens and closes it.
    static void Begin(RewardSys::eType type);
    static void End();
    static bool IsPlay();
    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    // After a defeat: chooses the advice, and shows it as soon as it is known what belongs to it.
    static void CheckDefeatGuide();
    static void UpdateUI_DefeatGuide();
    static void UpdateUI_Win_StageMaxLvReward();
    static void StopEnterNextFloorCoroutine(); // in the endless dungeon it goes on by itself

    // What the heroes have learnt in this stage, by their place in the party.
    static inline Array<int, 6> m_aUnitExp{};
    static inline Array<bool, 6> m_aLvUp{};

    static inline Array<eDefeat, 2> m_eDefeat{eDefeat::eNothing, eDefeat::eNothing}; // advice after a defeat
};
