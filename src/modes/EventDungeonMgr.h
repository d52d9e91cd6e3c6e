#pragma once

// The event dungeons.

namespace EventDungeonMgr {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// To the chosen floor, by way of the party window.
void Enter_Party_EventDungeon();

}
