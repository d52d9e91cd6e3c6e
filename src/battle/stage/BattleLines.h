#pragma once

// What is said when a battle begins.

namespace Stage {

// Enemies to a party that comes for the first time, or once more.
void SayStageLines();
// The leader of the party, to an old acquaintance or to himself.
void SayLeaderLines();

}
