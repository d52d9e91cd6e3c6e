#pragma once

#include "platform/base/Shared.h"
#include "quests/CQuest.h"

// The player's quests.

namespace Quest {

inline Shared<CQuest> m_LobbyQuest; // of the story, shown in the lobby

enum class eWinType { Quest, SpecialEvent };
void Show(bool bShow, eWinType winType, int nState, bool bDestroyImmediately);

}
