#pragma once

// The player's options.

namespace Option {

// Once, when the game starts: what the player has chosen takes effect.
void Init();
// Frames a second, as chosen.
int GetFrameRate();

void Show(bool bShow, bool bDestroyImmediately);
bool IsShow();

}
