/*
 * Keeps the player's quest lists in step with the server and claims rewards. Progress goes through
 * TakeProgress, which picks the quest that people will speak of next; a claim leaves through Claim
 * and comes back in RecvQuestRewardRes, which moves the chain on before the windows are drawn
 * anew. The story differs from other chains: its finished steps stay in the list below the current
 * one. The talks share m_StartQuest, m_CompleteQuest and m_LobbyQuest, and RewardSys::m_Cmd holds
 * the command that runs afterwards.
 */
#include "quests/Quest.h"

#include "battle/RewardSys.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/CpUI_EventQuest.h"
#include "quests/CpUI_Mission.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Mission.h"
#include "quests/QuestRewards.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "ui/MsgBox.h"

namespace {

constexpr int StoryChain = 10;

bool IsOfStory(const Shared<CQuest>& quest) {
    return quest && quest->m_Tbl && quest->m_Tbl->eType == eQuestType::Story;
}

// While people speak of a finished quest, the command that the player chose after the battle waits.
void TellRefusal(std::string_view strWhy) {
    // Read before the next line clears the quest; afterwards it would look as if no command
    // waited, and the box would just close.
    bool bWaits = Quest::m_CurCompleteMentQuest && RewardSys::m_Cmd != eCmd::CNT;
    Quest::m_CompleteQuest = Quest::m_CurCompleteMentQuest = nullptr;
    CpUI_QuestMent::Close();
    MsgBox::Open(eMsgBoxType::OneButton, strWhy, "default", bWaits ? RewardSys::m_Cmd : eCmd::CloseMsgBox);
}

// A quest that reaches Reward may become the one to be spoken of. If a daily quest waits there,
// the new one takes its place; if the story waits, a quest of another chain is passed over, and
// just a record of chain 10 still gets in.
void TakeProgress(const Shared<CQuest>& quest, const QUEST_DATA& record) {
    quest->m_Data = record;
    if (Quest::StateOf(*quest) != eQuestState::Reward) return;
    // The story speaks first.
    bool bStoryWaits = Quest::m_CompleteQuest && Quest::m_CompleteQuest->m_Data.byType == StoryChain;
    if (!bStoryWaits || record.byType == StoryChain) Quest::m_CompleteQuest = quest;
}

// What comes after a claimed quest

using Quests = List<Shared<CQuest>>;

void Finish(CQuest& done) {
    done.m_Data.byState = eQuestState::Clear;
    if (done.m_Tbl) done.m_Data.nGoalCnt = done.m_Tbl->nTargetValue;
}

// In the list of the story, all that is done stays below the new step.
void TurnPage(Quests& story, const Shared<CQuest>& next) {
    // The old steps are finished before the new one goes in, or it would be marked Clear with
    // them. It goes in front because the searches by chain take the first match, and steps
    // finished here keep their chain number.
    for (const Shared<CQuest>& done : story) Finish(*done);
    story.insert(story.begin(), next);
    Quest::m_StartQuest = Quest::m_LobbyQuest = next;
    bool bOpensChapter = next->m_Tbl->EventTitle != NoCode;
    // A new chapter is told in the lobby, so this replaces the command chosen after the battle,
    // provided that the player waits for this reply.
    if (bOpensChapter && Net::IsAwaited()) RewardSys::m_Cmd = eCmd::ToLobby;
}

// The record already holds the step after the claimed one. If the table has no row for it, the
// chain is at its end: the claimed quest keeps its step and is marked done.
void TakeNextStep(const QUEST_DATA& record) {
    auto isIt = [&](const Shared<CQuest>& quest) { return quest->m_Data.byType == record.byType; };
    for (Quests& quests : User::QuestInfo) {
        auto claimed = std::ranges::find_if(quests, isIt);
        if (claimed == quests.end()) continue;
        Row<CQuestData> row = QuestTbl::GetData(record.byType, record.byStep);
        if (!row) { // that was the last one
            Finish(**claimed);
            return CpDebug::Log(fmt::format("{} {}", int(record.byType), int(record.byStep)));
        }
        // The story gets a new object, since the old one stays in the list as a finished step.
        // Other chains reuse theirs, so whoever holds that quest, such as m_CompleteQuest, finds
        // the next step in it from here on.
        Shared<CQuest> next = record.byType == StoryChain ? Shared<CQuest>::Make() : *claimed;
        next->m_Data = record;
        next->m_Tbl = row;
        if (record.byType == StoryChain) TurnPage(quests, next);
        return;
    }
}

RewardSys::eType KindOfResult() {
    // While the missions are shown, the last claim tells one mission from a page; anything but
    // OfMission, None included, counts as a page.
    if (!CpUI_Mission::IsShow()) return RewardSys::eType::Quest;
    return Mission::m_nGiftType == Mission::OfMission ? RewardSys::eType::Mission_Stage
                                                      : RewardSys::eType::Mission_Page;
}

}

namespace Quest {

void Show(bool bShow, eWinType winType, int nState) {
    if (winType == eWinType::Quest)
        CpUI_Quest::Show(bShow, nState);
    else
        CpUI_EventQuest::Show(bShow);
}

// Rewards

bool CanGetReward(const Shared<CQuest>& quest) {
    if (!quest || !quest->m_Tbl) return false;
    int nUnits = 0, nItems = 0, nCards = 0;
    // Each unit, item or card that the tables know needs one place. Two units and a card need 2
    // empty unit places and 1 for the card; with 1 unit place free the whole reward is refused.
    // Other kinds need no room.
    for (const sQuestRewardInfo& reward : quest->m_Tbl->aReward) {
        if (!HasShownCode(reward)) continue;
        if (reward.nType == eRewardType::Unit && UnitTbl::GetData(reward.Code)) ++nUnits;
        if (reward.nType == eRewardType::Item && ItemTbl::GetData(reward.Code)) ++nItems;
        if (reward.nType == eRewardType::Card && ItemTbl::GetData(reward.Code)) ++nCards;
    }
    return User::GetEmptyUnitSlotCnt() >= nUnits && User::GetEmptyItemSlotCnt() >= nItems &&
           User::GetEmptySlotCnt() >= nCards;
}

void Claim(const Shared<CQuest>& quest) {
    if (!CanGetReward(quest)) return TellRefusal(KW::Get("STR_QUEST_30_2"));
    QUEST_REWARD_REQ_C_TO_S req;
    req.byQuestType = quest->m_Data.byType;
    Net::SendOnce(req);
}

void SendQuestRewardReq(int nUIIdx) {
    Shared<CQuest> quest = CpUI_Quest::GetQuest(nUIIdx);
    if (!quest) return CpDebug::Log("error");
    if (StateOf(*quest) != eQuestState::Reward) return CpDebug::Log("Not Reward");
    Claim(quest);
}

// Lists

bool m_bAlarm() {
    return std::ranges::any_of(User::QuestInfo, [](const Quests& quests) {
        return std::ranges::any_of(quests,
                                   [](auto& quest) { return StateOf(*quest) == eQuestState::Reward; });
    });
}

void RefreshWindows() {
    if (CpUI_Quest::IsShow()) CpUI_Quest::Show(true, CpUI_Quest::m_UIState);
    if (CpUI_Mission::IsShow()) CpUI_Mission::Show(true, -1);
    CpUI_EventQuest::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

int Sort_Quest(const Shared<CQuest>& a, const Shared<CQuest>& b) {
    // A quest without a row goes to the end: with a's row missing and b's present this is 1 - 0 =
    // 1, so b comes first. Below this line both rows exist.
    if (!a->m_Tbl || !b->m_Tbl) return int(!a->m_Tbl) - int(!b->m_Tbl);
    auto rank = [](const Shared<CQuest>& quest) {
        constexpr eQuestState order[] = {eQuestState::Reward, eQuestState::Play, eQuestState::Clear};
        // The rank is the place in the order: Reward 0, Play 1, Clear 2, and 3 for a state that
        // isn't listed.
        return std::ranges::find(order, StateOf(*quest)) - std::begin(order);
    };
    if (rank(a) != rank(b)) return rank(a) < rank(b) ? -1 : 1;
    return a->m_Tbl->nIdx < b->m_Tbl->nIdx ? -1 : 1;
}

void ProcSort() {
    // The story isn't sorted, because its current step must stay in front, where TakeNextStep
    // looks for it.
    for (int type = 0; type < std::ssize(User::QuestInfo); ++type)
        if (eQuestType(type) != eQuestType::Story && eQuestType(type) != eQuestType::EventClear)
            Sort(User::QuestInfo[type], Sort_Quest);
}

std::string_view GetQuestIconCode(Row<CQuestData> quest) {
    using enum eQuestGoal;
    // Built at the first call and searched from the top, so the upper icon wins if a goal stands
    // in two rows. A goal in no row, or a missing quest, falls through to the empty code.
    static const List<std::pair<std::string_view, List<eQuestGoal>>> icons{
        {"Icon_Quest0000", {Kill_Mob, Win_EndlessDungeon, Play_EndlessDungeon}},
        {"Icon_Quest0001", {Kill_Boss, Play_GuildRaid}},
        {"Icon_Quest0002", {Win_Raid, Play_Raid}},
        {"Icon_Quest0003", {Stage_Clear, Stage_Clear_Code, Play_Trialtower}},
        {"Icon_Quest0004", {Win_BattleArena, Play_BattleArena}},
        {"Icon_Quest0005", {Summon_Friend}},
        {"Icon_Quest0006", {Win_HallOfHero}},
        {"Icon_Quest0007", {Gain_Weapon, Win_Labyrinth, Play_Labyrinth, Play_GuildWar}},
        {"Icon_Quest0008", {Gain_Armor}},
        {"Icon_Quest0009", {Gain_Card}},
        {"Icon_Quest0010", {Gain_Gold, Buy_Gold, GoldTree}},
        {"Icon_Quest0011", {Gain_Unit}},
        {"Icon_Quest0012", {Unit_Upgrade}},
        {"Icon_Quest0013", {Unit_Evolution}},
        {"Icon_Quest0014", {Item_Make}},
        {"Icon_Quest0015", {Card_Mix}},
        {"Icon_Quest0016", {Item_Upgrade, Item_Dismantle}},
        {"Icon_Quest0017", {Use_Potion}},
        {"Icon_Quest0020", {Use_Gacha}},
        {"Icon_Quest0022",
         {Win_Wanted, Play_Wanted, Summon_HeroStone, Unit_Extract, EventClear, GuildAttendance,
          GuildContribute}},
    };
    for (const auto& [icon, goals] : icons)
        if (quest && goals.Contains(quest->ePurpose)) return icon;
    return "";
}

bool CheckQuestClear(std::string_view code) {
    return std::ranges::any_of(User::QuestInfo[eQuestType::Story], [&](auto& quest) {
        return quest->m_Tbl && quest->m_Tbl->Code == code && StateOf(*quest) == eQuestState::Clear;
    });
}

// The story

bool CheckQuestIng() { return m_StartQuest || m_CompleteQuest; }
bool CheckStoryQuestIng() { return IsOfStory(m_StartQuest) || IsOfStory(m_CompleteQuest); }
// The chapter becomes 1 through RecvQuestUpdateChapterRes, after OpenChapter has reported the
// title as shown.
bool CheckLobbyQuest() { return m_LobbyQuest && m_LobbyQuest->m_Data.byChapter != 1; }
void InitQuestInfo() { m_StartQuest = m_CompleteQuest = nullptr; }
void RemindOfStory() {
    // A story quest that already waits isn't replaced, but a finished quest of another chain gives
    // way to the story.
    if (CheckStoryQuestIng()) return;
    const Quests& story = User::QuestInfo[eQuestType::Story];
    auto done =
        std::ranges::find_if(story, [](auto& quest) { return StateOf(*quest) == eQuestState::Reward; });
    if (done != story.end() && CanGetReward(*done)) m_CompleteQuest = *done;
}

// The server's replies

// The finished steps of the story stand in its list without their chain, so their rows tell what they are.
void RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C& recv) {
    for (const QUEST_DATA& record : recv.aQuest)
        for (const Quests& quests : User::QuestInfo)
            for (const Shared<CQuest>& quest : quests)
                if (quest->m_Tbl && quest->m_Tbl->nType_Slot == record.byType &&
                    quest->m_Tbl->nType_lv == record.byStep)
                    TakeProgress(quest, record);
    RefreshWindows();
}

void RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C& recv) {
    if (recv.nResult != NET_RESULT::RES_SUCCESS) {
        std::string strWhy = recv.nResult == NET_RESULT::RES_QUEST_REPEAT_MAX_OVER
                                 ? Format(KW::Get("STR_MSG_QUEST000"), Def::QUEST_REPEAT_MAX)
                                 : std::string(KW::Get("STR_REFUSED"));
        return Net::IsAwaited() ? TellRefusal(strWhy) : MsgBox::Notice(strWhy);
    }
    // The lists change first, as the windows below show them. If nobody waits for the reply, no
    // result is shown, and m_CompleteQuest is dropped when it is of this chain: its reward is
    // given, and outside the story it already holds the next step.
    TakeNextStep(recv.quest);
    if (!Net::IsAwaited()) {
        if (m_CompleteQuest && m_CompleteQuest->m_Data.byType == recv.quest.byType) m_CompleteQuest = nullptr;
        return RefreshWindows();
    }
    RewardSys::Fill(recv.aGacha);
    CpUI_QuestMent::Close();
    RefreshWindows();
    RewardSys::Begin(KindOfResult());
}

void RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C& recv) {
    CpDebug::Log("RecvQuestUpdateChapterRes");
    for (const Quests& quests : User::QuestInfo) {
        auto quest =
            std::ranges::find_if(quests, [&](auto& each) { return each->m_Data.byType == recv.byQuestType; });
        if (quest != quests.end()) (*quest)->m_Data.byChapter = recv.byChapter;
    }
}

}
