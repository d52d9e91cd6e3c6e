#pragma once

#include "platform/scene/Object.h"

// Plays the game without a person, for tests and the tour: lets frames pass and touches the screen.

namespace Playing {

inline constexpr float FrameLength = 1.0f / 64; // exact in binary, so that sums are too

// In frames of usual length, until at least this much time has passed.
void AdvanceFor(float seconds);
// Until another thread or a server has done its work; false when that takes too long.
bool AdvanceUntil(const std::function<bool()>& condition);
// No frame passes until every other thread of the program has done what it can and waits.
void WaitForOthers();

// The middle of an object's collider, or else the object itself, in pixels of the screen.
Vec2 PlaceOf(const Ref<Object>& object);
// A finger that goes down somewhere, and up again so many pixels to the right and above.
void Drag(Vec2 place, Vec2 way, int frames);
void Tap(Vec2 place);

}
