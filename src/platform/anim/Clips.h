#pragma once

#include "platform/assets/Asset.h"
#include "platform/scene/Object.h"

// Plays clips: how a hero walks, strikes and falls, how an effect runs and a window opens. A clip moves parts
// of an object over time and calls operations by name at set moments.

class ClipPlayer;

// For the frame function: moves all clips on by the game time and sends their events.
struct ClipTime {
    static void AdvanceAll();
};
