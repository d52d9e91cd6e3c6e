/*
 * Shows the cheat console as a view.
 */
#include "game/Cheat.h"
#include "tour/Windows.h"

static const Windows game{
    {"game-console", [] { Cheat::Show(true); }},
};
