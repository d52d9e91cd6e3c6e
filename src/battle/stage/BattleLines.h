#pragma once

// What is said on the way through a stage.

namespace Stage {

// Whether the player has seen a stage's talk, of its start or its end.
bool IsHeard(std::string_view strEvent);

// The leader of the party, when it sets off.
void SayEntryLine();
// When a battle begins: enemies to a party that comes for the first time, or once more.
void SayStageLines();
// And the leader to an old acquaintance, or to himself.
void SayLeaderLines();

}
