#pragma once

#include "platform/Prelude.h"

// Looks for windows that go on in the language that the player has left.

namespace Tongue {

// As he does it, in the options.
void ChangeToGerman();
// Logs an error for each text of the game that is still English.
void Check(std::string_view strPicture);

}
