#pragma once

#include "net/protocol/Quest.h"
#include "platform/base/Shared.h"
#include "player/model/CQuest.h"

// The player's quests.

namespace Quest {

inline Shared<CQuest> m_LobbyQuest; // of the story, shown in the lobby

// The story: quests that have just begun or are finished, and what is said then.
inline Shared<CQuest> m_StartQuest, m_CompleteQuest;
bool CheckStoryQuestIng();
enum class eMentType { Start, Complete, Lobby };
bool ProcQuestMentStart(eMentType type); // false when nobody has anything to say

inline Shared<CQuest> m_CurCompleteMentQuest; // whose end is talked about
void ProcQuestMent();                         // a touch: the next line, or the end
void ProcStoryQuestEnd();
void ProcPopupClose();

// Claims the reward, if there is room for it: of a quest in the list that is shown.
bool CanGetReward(const CQuest& quest);
void SendQuestRewardReq(int nIdx);
// Leads to where the quest is done.
void ProcNavigating(int nIdx);

enum class eWinType { Quest, SpecialEvent };
void Show(bool bShow, eWinType winType, int nState, bool bDestroyImmediately);
void ProcClickTab(int nTab);
void ClickEventSlot(int nIdx);

// The server's replies
void RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C& recv);
void RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C& recv);
void RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C& recv);

}
