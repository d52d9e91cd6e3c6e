#pragma once

#include <source_location>

// For operations that others call already and that do nothing yet. Whoever builds one writes it in its own
// place, where it wins by itself over the one that is marked here:
//
//     PENDING void Party::Init() { NotBuiltYet(); }
//
// The developer log has a line for each call, so that a test can ask: Logged("Party::Init").
#define PENDING [[gnu::weak]]

inline void NotBuiltYet(std::source_location where = std::source_location::current()) {
    DeveloperLog::Write(fmt::format("{} isn't built yet", where.function_name()));
}

// For screens: the player is told, too, and goes home instead.
void ScreenNotBuiltYet(std::source_location where = std::source_location::current());
