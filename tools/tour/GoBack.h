#pragma once

// Presses the Back key in whatever is open until the player is asked in town whether to leave the game. Logs
// an error when he doesn't get there, or when something of it is left over the town.
void GoBack(std::string_view from);
