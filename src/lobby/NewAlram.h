#pragma once

#include "data/tables/AttendanceTbl.h"
#include "data/tables/QuestTbl.h"

// The red dots: whether something new or a gift waits behind a button, a building or a tab. Windows never
// find that out by themselves; they ask here whenever they refresh.

namespace NewAlram {

// The top bar
bool Get_AllUnitAlram();
bool Get_AllItemAlram();
bool Get_AllNormalQuestAlram();
bool Get_AllEventQuestAlram();
bool Get_AllFriendAlram();
bool Get_AllMailAlram();
bool Get_MissionAlram();
bool Get_SpecialEventAlram();
bool Get_ConnectRewardAlram();
bool Get_AdvertizeAlram();
bool Get_QuickTrayMenu();                       // missions and events
bool Get_AttendanceAlram(eAttendanceType type); // a board of daily visits has days left
// Heroes, items, quests, friends or mail, as they were when they were last asked for.
bool Get_AllQuickAlram();
inline bool QuickSoulScroll = false; // nothing lights it

// The buildings of the lobby
bool Get_LobbyStore();
bool Get_LobbyHallOfHeroes();
bool Get_LobbyWanted();
bool Get_LobbyRaid();
bool Get_LobbyEndless();
bool Get_LobbyTrial();
bool Get_LobbyGuild();
bool Get_RefreshStore();

// Tabs
bool Get_TabQuestAlram(eQuestType questType);
bool Get_TabFriendAlram();
bool Get_TabGiftAlram();
bool Get_TabNoteAlram();
bool Get_TabInvenItem();
bool Get_TabInvenCard();
bool Get_TabInvenPiece();
bool Get_TabInvenEssence();
bool Get_TabInvenMedal();
bool Get_TabInvenSoulStone();

// The player has seen his notes.
void Set_NoteLastCheckTime();

// Others have fought the player in the arena, and he hasn't read of it.
inline bool BattleArena = false;
// With the time of the latest battle, or 0 when he has read of all.
void Update_BattleArenaLastTime(std::int64_t tLastBattle);

}
