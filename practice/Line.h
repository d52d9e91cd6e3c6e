#pragma once

#include "platform/Prelude.h"

// What the other players and the makers of the game say, in the language of this machine, which is the
// player's. Whoever speaks in one language only has the first text.
struct Line {
    std::string_view english, korean = {}, german = {};
    operator std::string_view() const;
};
