#pragma once

// The clocks of the game. All of them stand still within a frame; only the frame function moves them.

namespace Clock {

// Game time in seconds: follows the time scale.
float Time();
float Delta();

// Real time in seconds since the start, whatever the time scale.
float RealTime();
float RealDelta();

// 1 is normal speed, 0 stops the game. A new scale counts from the next frame; what is negative or no
// number is refused.
float Scale();
void SetScale(float scale);

std::int64_t Frame();

// Seconds since 1970 by the wall clock.
std::int64_t UtcSeconds();
// Tests set the wall clock; it then goes on with the frames.
void SetUtcSeconds(std::int64_t seconds);

// For the frame function alone.
void Step(float seconds);
// Real time also goes on between two frames, while the program is in the background or plays a movie.
void PassBetweenFrames(float seconds);

}
