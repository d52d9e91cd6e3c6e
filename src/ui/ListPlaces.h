#pragma once

// How far the player has read the lists of a screen. When he comes back he goes on there, also when the
// server fills them anew, until he presses something.

namespace ListPlaces {

// As they stand now. The result leads back there.
std::function<void()> Keep();
void Forget();
// Lists begin anew as soon as there are other entries, so this is done in each frame.
void Update();

}
