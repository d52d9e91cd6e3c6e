/*
 * Passes setup, both making calls and showing to NotBuiltYet(); hiding does nothing, and IsShow
 * answers false since no state is kept.
 */
#include "battle/Statistics.h"
#include "pending/NotBuiltYet.h"

PENDING void Statistics::Init() { NotBuiltYet(); }
PENDING void Statistics::MakeStatistics(int) { NotBuiltYet(); }
PENDING void Statistics::MakeNextStatistics() { NotBuiltYet(); }
PENDING void Statistics::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING bool Statistics::IsShow() { return false; }
