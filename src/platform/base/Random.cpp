/*
 * Draws every number from one generator, which starts from the system's random device and can be
 * restarted by Seed.
 */
#include "platform/base/Random.h"

#include <random>

namespace {

std::mt19937_64& Source() {
    static std::mt19937_64 source(std::random_device{}());
    return source;
}

}

namespace Random {

void Seed(std::uint64_t seed) { Source().seed(seed); }

int Between(int lowest, int greatest) {
    // The distribution needs its lower end first, so swapped arguments are put in order.
    auto [from, to] = std::minmax(lowest, greatest);
    return std::uniform_int_distribution(from, to)(Source());
}

float Between(float lowest, float greatest) {
    constexpr int steps = (1 << 24) - 1; // as many as a float tells apart
    return std::lerp(lowest, greatest, static_cast<float>(Between(0, steps)) / steps);
}

int Below(int count) { return count > 0 ? Between(0, count - 1) : 0; }

}
