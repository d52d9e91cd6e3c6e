#pragma once

// Says in the log how long the game took to start, from the end of the splash to the first screen, and where
// the time went.

namespace StartTimes {

void Begin();
// What was done since the last call.
void Passed(std::string_view strWhat);
void End();

}
