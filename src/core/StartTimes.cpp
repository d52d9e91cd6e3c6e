/*
 * Measures the start in stages: Begin sets both marks, Passed adds the time since the previous
 * mark, and End's total also counts what came after the last Passed.
 */
#include "core/StartTimes.h"

#include "platform/tasks/Clock.h"

static float fBegin = 0, fLast = 0;
static std::string strStages;

void StartTimes::Begin() {
    fBegin = fLast = Clock::RealTime();
    strStages.clear();
}

void StartTimes::Passed(std::string_view strWhat) {
    float fNow = Clock::RealTime();
    // exchange returns the old mark while setting the new one: marks at 2.0 and 3.5 give 1.50.
    strStages +=
        fmt::format("{}{} {:.2f}", strStages.empty() ? "" : ", ", strWhat, fNow - std::exchange(fLast, fNow));
}

void StartTimes::End() {
    Log::Write(
        fmt::format("First screen {:.2f} s after the splash: {}", Clock::RealTime() - fBegin, strStages));
}
