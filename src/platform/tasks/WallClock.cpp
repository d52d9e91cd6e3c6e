/*
 * Reads the system's clock until a time is set; from then on it reads a number in shared memory,
 * which processes forked later see and change too.
 */
#include "platform/tasks/WallClock.h"

#include <sys/mman.h>

// Shared with the programs that are forked.
static std::atomic<double>* chosen = nullptr;

namespace WallClock {

std::int64_t Now() {
    using namespace std::chrono;
    return chosen ? static_cast<std::int64_t>(*chosen)
                  : floor<seconds>(system_clock::now()).time_since_epoch().count();
}

void Set(std::int64_t seconds) {
    if (!chosen) {
        void* shared =
            mmap(nullptr, sizeof *chosen, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        chosen = new (shared) std::atomic<double>;
    }
    *chosen = static_cast<double>(seconds);
}

void Pass(double seconds) {
    // Fractions add up: 100 set and 0.4 passed three times reads as 101.
    if (chosen) *chosen += seconds;
}

}
