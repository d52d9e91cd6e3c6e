#pragma once

// Which requests neither cost the player something nor bring him something. Nobody needs to know whether such
// a one has worked, or the game itself asks again; so only they go out by Net::Send. Its row in Messages.cpp
// says so of a record. All others don't have this function, and a program that sends them that way can't be
// linked.
template <class Record> void CostsNothing();
