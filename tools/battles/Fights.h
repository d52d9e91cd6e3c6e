#pragma once

#include "data/tables/StageTbl.h"

// Fights without pictures, as fast as the machine reckons them: heroes fight by themselves, and nobody gives
// them their special skills.

namespace Fights {

// All of a stage that the player has entered, by the party that the server has let in. Says how many were
// won; whatever takes too long is lost.
int FightThrough(Row<CStageData> stage, float& rSeconds);
// The server hears how it has gone, and gives what there is for it.
void Report(Row<CStageData> stage, int wonFights, bool isPerfect = false);

List<Row<CStageData>> WorldMap(); // its stages, in their order
int OwnPower();                   // of the party with which he goes there

}
