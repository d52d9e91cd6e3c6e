#pragma once

#include "net/protocol/Bonus.h"
#include "net/protocol/Explore.h"
#include "platform/base/Shared.h"
#include "player/model/CStage.h"

// The map of the world.

namespace WorldMap {

inline eBattleSpeed m_ExploreSpeed = eBattleSpeed::Normal; // the player's choice

inline std::string m_strCurAreaCode; // which area it shows
inline Shared<CStage> m_clearStage;  // just won, which the map celebrates

// Where the map opens the next time.
void Save_UserAreaIdx();
void Save_LastPlayStage(int nTblIdx);

void Show(bool bShow, int nState, bool bDestroyImmediately);

// Where a stage lies: the number of its area, 1 to 7, and its own index, both -1 for one that isn't on the
// map.
int Get_AreaIdxFromStage_Trans(std::string_view strStage);
int Get_StageIdxFromStage_Pure(std::string_view strStage);
bool Get_CanStageEnter(std::string_view strStage);

void RecvAreaGift(const AREA_GIFT_RES_S_TO_C& recv);

}
