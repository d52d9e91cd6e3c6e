/*
 * Placeholder ability update: the CUnitInfo passed by reference comes back unchanged.
 */
#include "player/model/CUnitInfo.h"

#include "pending/NotBuiltYet.h"

void CUnitInfo::UpdateAbility(CUnitInfo&) { NotBuiltYet(); }
