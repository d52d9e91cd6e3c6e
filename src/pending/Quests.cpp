#include "battle/Stage.h"
#include "pending/NotBuiltYet.h"
#include "quests/Tutorial.h"

// Lessons about what isn't built yet. Whoever builds it takes its line away.

namespace {

using Tutorial::Bits;
using First = eTutorial_0;

struct Lesson {
    int nQuater;
    std::int64_t steps;
    std::string_view strStage; // comes when this one is cleared
};
constexpr Lesson lessons[] = {
    {0, Bits(First::Beginner_Package1, First::Beginner_Package2), "Stage1000"},
};

}

PENDING std::int64_t Tutorial::StepsToCome(int nQuater) {
    std::int64_t steps = 0;
    for (const Lesson& lesson : lessons)
        if (lesson.nQuater == nQuater && Stage::CheckStageClear(lesson.strStage)) steps |= lesson.steps;
    return steps;
}
