#include "pending/NotBuiltYet.h"
#include "quests/Tutorial.h"

// The steps that lead to what isn't built yet, by their bits.
PENDING std::int64_t Tutorial::StepsToCome(int) { return 0; }
