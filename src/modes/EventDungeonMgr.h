#pragma once

// The event dungeons.

namespace EventDungeonMgr {

void Enter_Party_EventDungeon(); // with the party that the player chooses then
void Show(bool bShow, int nState, bool bDestroyImmediately);

}
