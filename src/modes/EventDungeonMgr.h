#pragma once

// The event dungeons.

namespace EventDungeonMgr {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
