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

enum class eWinType { Quest, SpecialEvent };
void Show(bool bShow, eWinType winType, int nState, bool bDestroyImmediately);

// The server's replies
void RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C& recv);
void RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C& recv);
void RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C& recv);

}
