#include "platform/ui/Tapping.h"

#include "platform/tasks/Clock.h"

static float lastPress = -1000; // in real time
static bool isLeftOver = false;

void Tapping::End() { isLeftOver = true; }

void Tapping::NotePress() {
    constexpr float Pause = 1.5f; // in a fight people tap about once a second
    if (Clock::RealTime() - std::exchange(lastPress, Clock::RealTime()) >= Pause) isLeftOver = false;
}

bool Tapping::IsLeftOver() { return isLeftOver; }
