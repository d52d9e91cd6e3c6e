#pragma once

#include "platform/scene/Object.h"

// The handlers of all commands. Each stands in the folder of the feature that it belongs to; the dispatcher
// in CpCmd.h calls it, and other code may, too.

#define COMMAND(number, command, handler, inputs, ...) void handler inputs;
#include "ui/commands/Commands.inc"
