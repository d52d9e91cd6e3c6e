#pragma once

// Presses the Back key in whatever is open until the player is asked in town whether to leave the game. Logs
// an error when he doesn't get there, when something of it is left over the town, and when a screen that he
// comes back to shows something else than before, such as another tab.
void GoBack(std::string_view from);

// On the way to what is open: what GoBack has to lead to again. A new way begins in town.
void NoteOnTheWay();
void BeginWay();
