#pragma once

#include "net/protocol/Quest.h"
#include "platform/base/Shared.h"
#include "player/model/CQuest.h"

// The player's quests: how far they are, what they bring, where they lead and what people say about them. The
// lists themselves are User::QuestInfo; missions are quests, too.

namespace Quest {

// The windows

enum class eWinType { Quest, SpecialEvent };
void Show(bool bShow, eWinType winType, int nState);

// What the buttons of a quest do. nUIIdx is its row in the window's list, or its place among the special
// events.
void SendQuestRewardReq(int nUIIdx);
void ProcNavigating(int nUIIdx);

// Rewards

bool CanGetReward(const Shared<CQuest>& quest); // there is room for it
// Asks for the reward of any quest or mission. Without room for it the player is told so; what is being said
// about a quest of the story ends then, and the message leads on to where he wanted to go.
void Claim(const Shared<CQuest>& quest);

// Lists

// Those on the page of quests. Missions, events and packages have their own.
inline constexpr std::array PageLists{eQuestType::Daily,   eQuestType::Battle, eQuestType::Collect,
                                      eQuestType::Consume, eQuestType::Weekly, eQuestType::Monthly};
inline eQuestState StateOf(const CQuest& quest) {
    return static_cast<eQuestState>(int(quest.m_Data.byState));
}
bool m_bAlarm();       // any quest has a reward to give; nobody calls it yet
void RefreshWindows(); // those that show quests follow every change
// Those with a reward come first, finished ones last. Negative when a comes before b.
int Sort_Quest(const Shared<CQuest>& a, const Shared<CQuest>& b);
void ProcSort();
std::string_view GetQuestIconCode(Row<CQuestData> quest); // empty when there is none
bool CheckQuestClear(std::string_view code);              // of the story; nobody calls it yet

// The story. These quests wait for somebody to speak about them: one that has just begun, a finished one, and
// the current one, of which the lobby tells.

inline Shared<CQuest> m_StartQuest, m_CompleteQuest, m_LobbyQuest;
bool CheckQuestIng();      // one has begun or is finished; nobody calls it yet
bool CheckStoryQuestIng(); // the same, but only of the story
bool CheckLobbyQuest();    // its chapter hasn't been shown
void InitQuestInfo();      // nobody waits any more
// Whoever had no room for the reward of the story is spoken to again as soon as he has some.
void RemindOfStory();

enum class eMentType { Start, Complete, Lobby, CNT };
// What is being said right now, and the line that comes next.
inline eMentType m_eMentType = eMentType::CNT;
inline int m_nStep = 0;
inline Shared<CQuest> m_CurStartMentQuest, m_CurCompleteMentQuest, m_CurLobbyMentQuest;

bool ProcQuestMentStart(eMentType type); // false when nobody has anything to say
bool ProcQuestMent();                    // the next line; false at the end
// In town somebody speaks of the story's reward to a player who has left the game before it, once.
bool OfferReward();
// The reward or its preview is closed: the command runs that the player has chosen before.
void ProcPopupClose();
void ProcStoryQuestEnd();

// The server's replies

void RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C& recv);
void RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C& recv);
void RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C& recv);

}
