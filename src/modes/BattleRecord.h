#pragma once

// The hall of heroes: summoned bosses that several players fight.

namespace BattleRecord {

inline float m_fCanSummonAccumTime = 0; // seconds since the server's last word on summoning

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
