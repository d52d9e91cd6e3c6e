#pragma once

// What a button, a message box, a tutorial step or a clickable effect does when it is pressed. Commands.inc
// is the table of them.

enum class eCmd {
#define COMMAND(number, command, ...) command = number,
#include "ui/commands/Commands.inc"
    CNT = 617 // no command
};
