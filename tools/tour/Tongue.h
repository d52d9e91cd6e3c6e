#pragma once

#include "platform/Prelude.h"

// Looks for windows that go on in the language that the player has left.

namespace Tongue {

// A text without what is filled in, and without colours.
std::string WordsOf(std::string_view text);

// As he does it, in the options.
void ChangeToGerman();
// Logs an error for each text of the game that is still English.
void Check(std::string_view strPicture);

}
