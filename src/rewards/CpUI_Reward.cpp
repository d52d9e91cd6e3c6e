/*
 * Shows the outcome of a battle in one window. Begin opens it and sets m_Type, UpdateUI looks that
 * type up in a table of panels, and End stops what still runs before it closes. Begin may come
 * again while the window is open, so each pass first stops the old countdown, replay and tweens
 * and hides all parts. The static functions at the end do nothing without a window.
 */
#include "rewards/CpUI_Reward.h"

#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/Stage.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "player/User.h"
#include "rewards/AutoReplay.h"
#include "rewards/CpUI_UserLvUp.h"
#include "rewards/result/Defeat.h"
#include "rewards/result/Endless.h"
#include "rewards/result/GuildRaid.h"
#include "rewards/result/Match.h"
#include "rewards/result/Victory.h"
#include "social/Chatting.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"

REGISTER(CpUI_Reward)

namespace {

using UI = CpUI_Reward;
using enum RewardSys::eType;

// What the window shows of each outcome.
struct Outcome {
    RewardSys::eType type;
    void (*show)(const UI& ui);
    bool bRewards = false; // and what was won
};
// Turns a panel and fixed arguments into a plain function for the table.
// Show<&UI::m_ArenaWin_Root, eMatch::GuildWar> switches that panel on and calls its
// UpdateUI(eMatch::GuildWar).
template <auto Group, auto... Values> void Show(const UI& ui) {
    (ui.*Group)->SetActive(true);
    (ui.*Group)->UpdateUI(Values...);
}
// A type without a row here gets no panel, no rewards and no replay. End has no panel either, but
// its row lets the rewards be set.
constexpr Outcome outcomes[] = {
    {Win, Show<&UI::m_Win_Root>, true},
    {Lose, Show<&UI::m_goLose_Root>},
    {BattleArena_Win, Show<&UI::m_ArenaWin_Root, eMatch::BattleArena>},
    {BattleArena_Lose, Show<&UI::m_ArenaLose_Root, eMatch::BattleArena>},
    {EndlessWin, Show<&UI::m_EndlessWin_Root>, true},
    {EndlessLose, Show<&UI::m_goEndlessLose_Root>},
    {GuildRaid, Show<&UI::m_goGuildRaid_Root>},
    {GuildWar_Win, Show<&UI::m_ArenaWin_Root, eMatch::GuildWar>},
    {GuildWar_Lose, Show<&UI::m_ArenaLose_Root, eMatch::GuildWar>},
    {HallOfHeros_Win, Show<&UI::m_ArenaWin_Root, eMatch::HallOfHeroes>},
    {HallOfHeros_Lose, Show<&UI::m_ArenaLose_Root, eMatch::HallOfHeroes>},
    {RealRaid_Lose, Show<&UI::m_ArenaLose_Root, eMatch::RealTimeRaid>},
    {RewardSys::eType::End, [](const UI&) {}, true},
};

// The first of three rewards stands in the middle.
constexpr float places[6][6] = {{0},
                                {-140, 140},
                                {0, -260, 260},
                                {-300, -100, 100, 300},
                                {-300, -150, 0, 150, 300},
                                {-370, -220, -70, 70, 220, 370}};

}

void CpUI_Reward::LoadRes() { m_Res = ResourceMgr::Load("UI", Plan.strTemplate, eLoadType::AssetBundle); }
void CpUI_Reward::ReleaseRes() { m_Res = nullptr; }

void CpUI_Reward::Begin(RewardSys::eType type) {
    // After some defeats the tutorial has something to say in its place.
    if (!m_This && type == Lose && (CpUI_Tutorial_Lose::m_This || Tutorial::m_bLoseTutorial)) return;
    if (!Open()) return;
    // UpdateUI reads the type from here, so it is set first.
    m_Type = type;
    m_This->UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void CpUI_Reward::End() {
    // Has to come before Close, while the window can still be reached.
    if (m_This) m_This->StopWhatRuns();
    Close();
    m_Type = RewardSys::eType::CNT;
}

void CpUI_Reward::OnUpdate() {
    // The type End waits for no touch: an update hands over to RewardSys::End.
    if (m_Type == RewardSys::eType::End) RewardSys::End();
}

// Another result may follow in the open window, and nothing of the last one may come after it.
void CpUI_Reward::StopWhatRuns() {
    m_CheckAuto.Stop();
    m_EndlessWin_Root->StopCountdown();
    for (const Ref<CpTweenCmd>& queue : Owner().GetAllBelow<CpTweenCmd>()) Destroy(queue);
}

void CpUI_Reward::UpdateUI() {
    Chatting::Show(false);
    if (MsgBox::bShow()) MsgBox::Close(false);
    StopWhatRuns();
    for (Object* part : m_goParts->Children()) part->SetActive(false);
    auto outcome = std::ranges::find(outcomes, m_Type, &Outcome::type);
    if (outcome == std::end(outcomes)) return;
    m_goWinReward->SetActive(outcome->bRewards);
    outcome->show(*this);
    m_goUserLvUpEfx->UpdateUI();
    Set_RewardIcon();
    // Kept in m_CheckAuto so that it can be stopped. A won endless floor is left out, as its panel
    // runs a countdown of its own.
    if (User::bAutoReplay && m_Type != EndlessWin) m_CheckAuto = Start(AutoReplay::PlayAgain());
}

void CpUI_Reward::Set_RewardIcon() {
    List<Ref<Object>> shown;
    for (const Ref<CpUI_Win_Reward>& holder : m_WinReward) holder->SetActive(false);
    for (int i = 0; i < std::ssize(m_WinReward); ++i) {
        const REWARD& reward = RewardSys::m_aReward[i];
        // Only holders that really show something are collected, so an empty reward leaves no gap:
        // with the second of three missing, the other two stand at -140 and 140.
        if (reward.wIdx != 0 && m_WinReward[i]->Show(reward, m_goWinReward))
            shown.push_back(&m_WinReward[i]->Owner());
    }
    eStageType type = Stage::StageType();
    float y = type == eStageType::Normal ? 85 : type == eStageType::EndlessDungeon ? 10 : 40;
    // The row of places goes by how many are shown: three use places[2], which is 0, -260, 260.
    // With none the loop doesn't run, so the index below zero is never formed.
    for (std::size_t i = 0; i < shown.size(); ++i) shown[i]->SetPosition({places[shown.size() - 1][i], y, 0});
}

void CpUI_Reward::StopEnterNextFloorCoroutine() {
    if (m_This) m_This->m_EndlessWin_Root->StopCountdown();
}

void CpUI_Reward::StopAutoReplay() {
    if (m_This) m_This->m_CheckAuto.Stop();
}

void CpUI_Reward::UpdateUI_Win_StageMaxLvReward() {
    if (m_This) m_This->m_Win_Root->ShowStageMaxReward();
}
