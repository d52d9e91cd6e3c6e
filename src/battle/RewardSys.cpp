/*
 * Hands out rewards and runs the window that shows them. What is to be shown waits in shared
 * variables of the namespace; Begin then picks one of two windows by the type and remembers it in
 * m_eType, by which End closes the same one. The buttons of the window come to Button_Combine,
 * which runs a command at once or leaves it in m_Cmd while a quest speaks first.
 */
#include "battle/RewardSys.h"

#include "battle/stage/Requests.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "quests/CpUI_Quest.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "ui/commands/Commands.h"

namespace {

using namespace RewardSys;

bool HasQuestWindow(eType type) {
    constexpr eType shown[] = {eType::Quest, eType::StageLvMax, eType::Reward, eType::Mission_Page,
                               eType::Mission_Stage};
    return std::ranges::find(shown, type) != std::end(shown);
}

void StartQuestTutorial() {
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Quest_Reward_0, Quest_Reward_2, Quest_Reward_3);
}

// False: the window stays, behind a question or because nothing has come of it.
bool GoToNextFloor() {
    // Refused runs the lobby command and still answers true, so the window closes; only Asked
    // keeps it open.
    Stage::eNextFloor next = Stage::ProcEnterNextFloor();
    if (next == Stage::eNextFloor::Refused) Cmd_ToLobby();
    return next != Stage::eNextFloor::Asked;
}

// The buttons, by their numbers. The window closes when they answer true.
struct ResultButton {
    eCmd cmd;
    bool (*press)();
    bool bEndsFight = true; // people speak of his quest first
};
// A lambda without captures fits the plain function pointer in ResultButton. It adds the answer
// whether the window closes.
#define DO(call, closes)                                                                                     \
    [] {                                                                                                     \
        call;                                                                                                \
        return closes;                                                                                       \
    }
// A button's number is its place in this list, so the order matters: 0 is SC_ExploreContinue, 5 is
// SC_GoToNextFloor, 8 is DD_Open. A 9 or a -1 gets anyOther.
constexpr ResultButton buttons[] = {
    {eCmd::SC_ExploreContinue, Stage::ProcReenterCurStage},
    {eCmd::SC_GoToNextStage, DO(Cmd_SC_GoToNextStage(), true)},
    {eCmd::SC_ToLobby, DO(Cmd_SC_ToLobby(), true)},
    {eCmd::SC_ToWorld, DO(Cmd_SC_ToWorld(), true)},
    {eCmd::SC_BattleList, DO(Cmd_SC_BattleList(0), true)},
    {eCmd::SC_GoToNextFloor, GoToNextFloor},
    {eCmd::SC_Continue, DO(Cmd_SC_Continue(), false), false},
    {eCmd::SC_ToGuildRaid, DO(Cmd_SC_ToGuildRaid(), false)},
    {eCmd::DD_Open, DO(Cmd_DD_Open(), false)},
};
constexpr ResultButton anyOther{eCmd::ToLobby, DO(Cmd_ToLobby(), true)};
#undef DO

}

namespace RewardSys {

void Init() {
    m_aReward = {};
    m_nExp = m_nGold = m_nHCoin = m_nGp = m_nKWScore = m_byClearRank = 0;
}

void Fill(std::span<const REWARD> aReward) {
    // Emptied first, so that two rewards after five leave no old ones in places 2 to 4. The list
    // may hold six at most.
    m_aReward = {};
    std::ranges::copy(aReward, m_aReward.begin());
}

void Receive(std::span<const REWARD> aReward) {
    Fill(aReward);
    for (const REWARD& reward : aReward) User::AddReward(reward);
}

void Take(std::span<const REWARD> aReward) {
    for (const REWARD& reward : aReward) User::AddReward(reward);
    // The rewards are his by now in either case; only the window depends on this.
    if (Net::IsAwaited()) {
        Fill(aReward);
        Begin(eType::Reward);
    }
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void Begin(eType type) {
    m_eType = type;
    if (!HasQuestWindow(type)) return CpUI_Reward::Begin(type);
    CpUI_Reward_Quest::Begin(type);
    if (type == eType::Quest) StartQuestTutorial();
}

void End() {
    // m_eType is CNT before the window closes, so the copy has to decide which window it is.
    eType type = std::exchange(m_eType, eType::CNT);
    if (!HasQuestWindow(type)) return CpUI_Reward::End();
    CpUI_Reward_Quest::End();
    // It shows the reward.
    if (type == eType::Quest && CpUI_Quest::IsShow()) CpUI_Quest::Show(true, CpUI_Quest::m_UIState);
}

void Button_Combine(int nType) {
    const ResultButton& button = nType >= 0 && nType < std::ssize(buttons) ? buttons[nType] : anyOther;
    Quest::RemindOfStory();
    // The order counts: the quest starts to speak only if the button ends the fight and a story
    // quest is under way.
    bool bTalks = button.bEndsFight && Quest::CheckStoryQuestIng() &&
                  Quest::ProcQuestMentStart(Quest::eMentType::Complete);
    m_Cmd = bTalks ? button.cmd : eCmd::CNT;
    // When the quest speaks, the press is left out and the window closes anyway.
    if (bTalks || button.press()) End();
}

}
