#pragma once

// Chance, for fights, voices and effects. Another one in each run; a test that needs the same one every time
// seeds it.

namespace Random {

void Seed(std::uint64_t seed);

// Both ends included.
int Between(int lowest, int greatest);
float Between(float lowest, float greatest);
// From 0 to one less than the count, as an index needs it; 0 when there is nothing to count.
int Below(int count);

}
