#include "quests/Tutorial.h"

#include "pending/NotBuiltYet.h"

void Tutorial::Init() { NotBuiltYet(); }
