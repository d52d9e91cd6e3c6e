#pragma once

// How other threads reach the game: a posted call runs on the main thread at the start of the next frame,
// in the order of posting.

namespace MainThread {

void Post(std::function<void()> call);

// For the frame function alone.
void RunPosted();

}
