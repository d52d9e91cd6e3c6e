/*
 * Lets both tutorial checks pass with true; starting either tutorial calls NotBuiltYet(), while
 * StartStageTutorial ignores its text and does nothing.
 */
#include "quests/Tutorial.h"

#include "pending/NotBuiltYet.h"

PENDING void Tutorial::Init() { NotBuiltYet(); }
PENDING bool Tutorial::CheckTutorial(eTutorial_1) { return true; }
PENDING bool Tutorial::CheckTutorial(eTutorial_2) { return true; }
PENDING void Tutorial::StartTutorial(eTutorial_1) { NotBuiltYet(); }
PENDING void Tutorial::StartTutorial(eTutorial_2) { NotBuiltYet(); }
PENDING void Tutorial::StartStageTutorial(std::string_view) {}
