#pragma once

#include "ui/commands/eCmd.h"

// What ends the player's session, or the game: "You have been logged out." It stands in front of everything,
// also of who talks, and no other box closes it or takes its place. Its one button leads on.

namespace LastWord {

void Tell(std::string_view strMsg, eCmd cmd, std::string_view strTitle = "default");
// Until the button is pressed.
bool IsTold();

}
