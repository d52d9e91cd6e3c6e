#pragma once

#include "platform/tasks/Task.h"

// The seconds before the game goes on by itself, in which the player may still decide otherwise: after a
// result, before the next floor. They stand still while he is asked something or waits for an answer.
//
//     co_await Countdown(4);

Until Countdown(float fSeconds);
