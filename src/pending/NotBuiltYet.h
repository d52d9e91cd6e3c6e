#pragma once

#include <source_location>

// For operations that others call already and that do nothing yet. Whoever builds one writes it in its own
// place, where it wins by itself over the one that is marked here:
//
//     PENDING void Party::Init() { NotBuiltYet(); }
//
// The developer log has a line for each call, so that a test can ask: Logged("Party::Init"). Where it is what
// a button does, the player is told that it's coming.
#define PENDING [[gnu::weak]]

void NotBuiltYet(std::source_location where = std::source_location::current());

// For screens: the player is told, and goes home instead.
void ScreenNotBuiltYet(std::source_location where = std::source_location::current());
