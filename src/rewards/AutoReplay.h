#pragma once

#include "platform/tasks/Task.h"

// The player wants the same battle again and again.

namespace AutoReplay {

// After a look at the result. Nothing happens after battles that can't be repeated by themselves.
Task PlayAgain();

}
