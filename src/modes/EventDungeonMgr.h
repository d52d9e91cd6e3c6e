#pragma once

// The event dungeons: what goes on beside the story, a few floors each. The server keeps how far the player
// has come.

namespace EventDungeonMgr {

inline int m_nCurDungeonType = 0, m_nCurFloor = 0; // the chosen one

void Enter_Party_EventDungeon(); // with the party that the player chooses then
void Show(bool bShow);

}
