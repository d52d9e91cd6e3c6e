#pragma once

#include "platform/Prelude.h"

// Effects as the battle's camera sees them, each on a figure and at several moments: in rows, with their
// names. False when there is no such effect.

bool ShowEffects(const List<std::string>& names);
