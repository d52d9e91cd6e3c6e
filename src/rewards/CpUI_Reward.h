#pragma once

#include "battle/RewardSys.h"
#include "data/tables/DefeatGuideTbl.h"
#include "rewards/CpUI_TouchScreen.h"
#include "rewards/CpUI_Win_Reward.h"
#include "ui/Window.h"

// The window with the outcome of a battle. What it shows of each kind of outcome stands in result/.

class CpUI_Defeat;
class CpUI_EndlessDefeat;
class CpUI_EndlessVictory;
class CpUI_GuildRaidResult;
class CpUI_MatchDefeat;
class CpUI_MatchVictory;
class CpUI_UserLvUp;
class CpUI_Victory;

class CpUI_Reward : public Window<CpUI_Reward> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Reward",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -100},
                                     .bFadeIn = false,
                                     .bStays = true};

    // RewardSys opens and closes it.
    static void Begin(RewardSys::eType type);
    static void End();
    static bool IsPlay() { return static_cast<bool>(m_This); }
    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    static inline RewardSys::eType m_Type = RewardSys::eType::CNT; // of the open window

    // After a defeat: chooses the advice, and shows it as soon as it is known what belongs to it.
    static void CheckDefeatGuide();
    static void UpdateUI_DefeatGuide();
    static void UpdateUI_Win_StageMaxLvReward();
    // What comes by itself: the next floor of the endless dungeon, the stage once more.
    static void StopEnterNextFloorCoroutine();
    static void StopAutoReplay();

    // What the heroes have learnt in this stage, by their place in the party.
    static inline Array<int, 6> m_aUnitExp{};
    static inline Array<bool, 6> m_aLvUp{};

    static inline Array<eDefeat, 2> m_eDefeat{eDefeat::eNothing, eDefeat::eNothing}; // advice after a defeat

    Ref<Object> m_goParts; // all of these
    Ref<CpUI_Victory> m_Win_Root;
    Ref<CpUI_Defeat> m_goLose_Root;
    Ref<CpUI_MatchVictory> m_ArenaWin_Root;
    Ref<CpUI_MatchDefeat> m_ArenaLose_Root;
    Ref<CpUI_EndlessVictory> m_EndlessWin_Root;
    Ref<CpUI_EndlessDefeat> m_goEndlessLose_Root;
    Ref<CpUI_GuildRaidResult> m_goGuildRaid_Root;
    Ref<Object> m_goWinReward; // what was won
    Array<Ref<CpUI_Win_Reward>, 6> m_WinReward;
    Ref<CpUI_UserLvUp> m_goUserLvUpEfx; // whatever the outcome
    Ref<CpUI_TouchScreen> m_upTouchScreen;
    FIELDS(m_goParts, m_Win_Root, m_goLose_Root, m_ArenaWin_Root, m_ArenaLose_Root, m_EndlessWin_Root,
           m_goEndlessLose_Root, m_goGuildRaid_Root, m_goWinReward, m_WinReward, m_goUserLvUpEfx,
           m_upTouchScreen)

    void OnUpdate() override;

private:
    void UpdateUI();
    void Set_RewardIcon();
    void StopWhatRuns();

    static inline Ref<Asset> m_Res;
    Task m_CheckAuto; // the stage once more, by itself
};
