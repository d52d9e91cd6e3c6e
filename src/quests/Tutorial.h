#pragma once

// Leads a new player through the game.

namespace Tutorial {

// Goes on where the player's record says.
void Init();

}
