#include "platform/tasks/Clock.h"

#include <sys/mman.h>

namespace {

// Sums are kept in double precision: after hours of play a float would no longer take a single frame.
double gameTime = 0;
double realTime = 0;
float gameDelta = 0;
float realDelta = 0;
float scale = 1;
float nextScale = 1;
std::int64_t frame = 0;

// Where programs that a test starts, such as its server, see it, too.
std::atomic<double>* chosenUtc = nullptr;
std::int64_t utcSeconds = 0;

std::int64_t SystemUtc() {
    return std::chrono::duration_cast<std::chrono::seconds>(
               std::chrono::system_clock::now().time_since_epoch())
        .count();
}

}

namespace Clock {

float Time() { return static_cast<float>(gameTime); }
float Delta() { return gameDelta; }
float RealTime() { return static_cast<float>(realTime); }
float RealDelta() { return realDelta; }
float Scale() { return nextScale; }

void SetScale(float value) {
    if (value >= 0 && std::isfinite(value))
        nextScale = value;
    else
        Log::Warn(fmt::format("time scale {} refused", value));
}

std::int64_t Frame() { return frame; }

std::int64_t UtcSeconds() {
    if (chosenUtc) return static_cast<std::int64_t>(*chosenUtc);
    return frame == 0 ? SystemUtc() : utcSeconds;
}

void SetUtcSeconds(std::int64_t seconds) {
    if (!chosenUtc) {
        void* shared =
            mmap(nullptr, sizeof(*chosenUtc), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        chosenUtc = new (shared) std::atomic<double>;
    }
    *chosenUtc = static_cast<double>(seconds);
}

void Step(float seconds) {
    scale = nextScale;
    realDelta = seconds;
    gameDelta = seconds * scale;
    realTime += realDelta;
    gameTime += gameDelta;
    ++frame;
    if (chosenUtc) *chosenUtc += seconds;
    utcSeconds = SystemUtc();
}

void PassBetweenFrames(float seconds) {
    realTime += seconds;
    if (chosenUtc) *chosenUtc += seconds;
}

}
