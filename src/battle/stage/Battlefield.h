#pragma once

#include "battle/units/UnitEnums.h"
#include "platform/scene/Object.h"

// The ground of a battle. The party goes along the x axis towards smaller x, and everything that has a place
// in a stage moves with it: allies stand at greater x and look at the enemies, who look back.

namespace Stage {

inline float m_fCurExploreDist = 0; // how far the party has come, 0 before its first step

// Where a unit of a side and a place in the party fights, and where it comes from. Whoever is of no side
// stands at the origin.
Vec3 GetBattlePos(eUnitType eType, ePartyPos epos);
Vec3 GetCreatePos(eUnitType eType, ePartyPos epos);

// The corridor: blocks that are moved ahead when the party has left them.
struct sMapSector {
    Ref<Object> gameObject;
    Ref<Object> trigger;   // who is past it has reached the next block
    Ref<Object> tspObject; // seen through while a battle goes on
};
inline List<sMapSector> m_MapSector;
inline Ref<Object> m_HighlightMap;  // takes the place of all that in a close-up
inline Ref<Object> m_CameraHideMap; // stands in the way of some cameras

void ShowTspObject(bool bShow);

// Finds all this in the level, and gives it back.
void Enter_SetMapSector();
void Leave_MapSector();
// Each frame on the way: the party has left a block behind.
void Update_MapSector();

}
