#pragma once

#include "support/PlayerTest.h"
#include "support/WindowTest.h"

// PlayerTest's player, with all windows of the game. The tables are still the small ones, but for the texts.
using PlayerWindowTest = WithWindows<PlayerTest>;
