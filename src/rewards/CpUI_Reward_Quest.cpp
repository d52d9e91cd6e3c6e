/*
 * Plays a short scene for rewards given outside of battles. Begin filters the type, opens the
 * window and picks the banner; UpdateUI sets the starting poses and queues the tweens. The rewards
 * are read from RewardSys::m_aReward, which has to be filled before.
 */
#include "rewards/CpUI_Reward_Quest.h"

#include "core/resources/SoundMgr.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_Reward_Quest)

void CpUI_Reward_Quest::Begin(RewardSys::eType type) {
    using enum RewardSys::eType;
    constexpr RewardSys::eType shown[] = {Quest, StageLvMax, Mission_Page, Reward, Mission_Stage};
    // Other types leave the window untouched. Reward and Mission_Stage pass, but switch on none of
    // the three banners.
    if (std::ranges::find(shown, type) == std::end(shown) || !Open()) return;
    m_This->m_QuestClear_Root->SetActive(type == Quest);
    m_This->m_StageClear_Root->SetActive(type == StageLvMax);
    m_This->m_MissionClear_Root->SetActive(type == Mission_Page);
    m_This->UpdateUI();
}

// The light goes down, the banner comes in from the left, and the rewards fall onto it.
void CpUI_Reward_Quest::UpdateUI() {
    constexpr float BannerComes = 0.2f, RewardsCome = 0.5f;
    SoundMgr::PlayUIEffectSound("Minigame_Gameover_Renewal");
    CpTweenCmd::Alpha(m_Bg_Black, 0, 0);
    CpTweenCmd::Alpha(m_Bg_Black, 0.5f, 1);

    // Put back outside each time, so that the scene can play again. The banner arrives after 0.4
    // seconds, before the rewards start at 0.5.
    m_Result_Bg->Owner().SetPosition({-1400, 0, 0});
    CpTweenCmd::Position(m_Result_Bg, 0.2f, Vec3(0), BannerComes);

    UpdateUI_RewardItem();
    m_PanelRewardIcon->Owner().SetScale(2);
    CpTweenCmd::Alpha(m_PanelRewardIcon, 0, 0);
    CpTweenCmd::Scale(m_PanelRewardIcon, 0.2f, Vec3(1), RewardsCome, Curve::EaseIn);
    CpTweenCmd::Alpha(m_PanelRewardIcon, 0.2f, 1, RewardsCome, Curve::Linear);

    m_TouchScreen->Show(eCmd::CloseReward, {}, 0);
}

void CpUI_Reward_Quest::UpdateUI_RewardItem() {
    constexpr float Pitch[] = {0, 0, 300, 250, 200, 200, 200}; // by how many there are
    int nCount = 0;
    // The count moves on only when a slot could show its reward; otherwise the next reward takes
    // the same slot.
    for (const REWARD& reward : RewardSys::m_aReward)
        if (reward.wIdx != 0 && m_cpReward[nCount]->UpdateData(reward)) ++nCount;
    for (int i = 0; i < std::ssize(m_cpReward); ++i) {
        m_cpReward[i]->SetActive(i < nCount);
        // Two stand 300 apart, three 250, four or more 200.
        m_cpReward[i]->Owner().SetPosition({PlaceInRow(i, nCount, Pitch[nCount]), 0, 0});
    }
}
