/*
 * Adds each frame's length to game time and real time and passes it on to the wall clock, whose
 * seconds are then copied so that the frame sees one value.
 */
#include "platform/tasks/Clock.h"

#include "platform/tasks/WallClock.h"

namespace {

// Sums are kept in double precision: after hours of play a float would no longer take a single frame.
double gameTime = 0;
double realTime = 0;
float gameDelta = 0;
float realDelta = 0;
float scale = 1;
float nextScale = 1;
std::int64_t frame = 0;

std::int64_t utcSeconds = 0;

}

namespace Clock {

float Time() { return static_cast<float>(gameTime); }
float Delta() { return gameDelta; }
float RealTime() { return static_cast<float>(realTime); }
float RealDelta() { return realDelta; }
// The scale asked for last; until the next step the game delta still follows the one before.
float Scale() { return nextScale; }

void SetScale(float value) {
    if (value >= 0 && std::isfinite(value))
        nextScale = value;
    else
        Log::Warn(fmt::format("time scale {} refused", value));
}

std::int64_t Frame() { return frame; }

// Before the first step there is no copy yet, so the wall clock is asked directly.
std::int64_t UtcSeconds() { return frame == 0 ? WallClock::Now() : utcSeconds; }

void SetUtcSeconds(std::int64_t seconds) {
    WallClock::Set(seconds);
    utcSeconds = seconds;
}

void Step(float seconds) {
    scale = nextScale;
    realDelta = seconds;
    // At scale 0.5 a frame of 0.02 seconds adds 0.02 to real time and 0.01 to game time.
    gameDelta = seconds * scale;
    realTime += realDelta;
    gameTime += gameDelta;
    ++frame;
    WallClock::Pass(seconds);
    utcSeconds = WallClock::Now();
}

void PassBetweenFrames(float seconds) {
    realTime += seconds;
    WallClock::Pass(seconds);
}

}
