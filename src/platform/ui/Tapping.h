#pragma once

// A player who taps again and again, as on his skills in a fight, goes on for a moment when it is over. Those
// touches aren't meant for what comes next, wherever that is: for some seconds only the first one after a
// pause clicks.

namespace Tapping {

// What he was tapping on is over.
void End();

// For the touches alone: each press, and whether it still belongs to what is over.
void NotePress();
bool IsLeftOver();

}
