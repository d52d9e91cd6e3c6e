#pragma once

// Rankings and rewards of raids and the kingdom war.

namespace BattleInfo {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
