#pragma once

#include "core/debug/CpDebug.h"

#include <source_location>

// For operations that others call already and that do nothing yet.
inline void NotBuiltYet(std::source_location where = std::source_location::current()) {
    CpDebug::Log(fmt::format("{} isn't built yet", where.function_name()));
}
