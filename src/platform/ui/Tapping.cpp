#include "platform/ui/Tapping.h"

#include "platform/tasks/Clock.h"

static float lastPress = -1000; // in real time
static bool isLeftOver = false;
static float end = -1000;

void Tapping::End() {
    isLeftOver = true;
    end = Clock::RealTime();
}

void Tapping::NotePress() {
    constexpr float Pause = 1.5f; // in a fight people tap about once a second
    if (Clock::RealTime() - std::exchange(lastPress, Clock::RealTime()) >= Pause) isLeftOver = false;
}

// Whoever still taps after that means what he sees by now.
bool Tapping::IsLeftOver() {
    constexpr float Longest = 6;
    return isLeftOver && Clock::RealTime() - end < Longest;
}
