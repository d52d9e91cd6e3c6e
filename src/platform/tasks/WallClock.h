#pragma once

// What the clock on the wall shows, in seconds since 1970. The game goes by Clock, which stands still within
// a frame; this is for whoever has no frames, such as its practice server. Nobody else asks the system, so
// that tests can bring a clock of their own.

namespace WallClock {

std::int64_t Now();

// From then on it shows this time, in all programs that are forked later as well, and goes on only when
// somebody says so.
void Set(std::int64_t seconds);
void Pass(double seconds);

}
