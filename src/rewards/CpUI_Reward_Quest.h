#pragma once

#include "battle/RewardSys.h"
#include "rewards/CpUI_RewardSlot.h"
#include "rewards/CpUI_TouchScreen.h"
#include "ui/Window.h"

// What the player is given outside of battles: for a quest, a mission, a stage's last level, and for whatever
// needs no banner of its own, such as a box that was opened. RewardSys holds it, opens and closes the window.

class CpUI_Reward_Quest : public Window<CpUI_Reward_Quest> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Reward_Quest",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -600},
                                     .bFadeIn = false,
                                     .bStays = true};

    // Plays all of it again when another reward comes while the window is open.
    static void Begin(RewardSys::eType type);
    static void End() { Close(); }
    static bool IsPlay() { return static_cast<bool>(m_This); }

    Ref<Panel> m_Bg_Black;
    Ref<Object> m_QuestClear_Root, m_StageClear_Root, m_MissionClear_Root;
    Ref<Panel> m_Result_Bg;
    Ref<Panel> m_PanelRewardIcon;
    Array<Ref<CpUI_RewardSlot>, 6> m_cpReward;
    Ref<CpUI_TouchScreen> m_TouchScreen;
    FIELDS(m_Bg_Black, m_QuestClear_Root, m_StageClear_Root, m_MissionClear_Root, m_Result_Bg,
           m_PanelRewardIcon, m_cpReward, m_TouchScreen)

private:
    void UpdateUI();
    void UpdateUI_RewardItem();
};
