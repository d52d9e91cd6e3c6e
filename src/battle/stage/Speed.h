#pragma once

#include "data/tables/StageTbl.h"

// How fast a fight goes, and what goes by itself. The player's choices outlast it.

namespace Stage {

// Sets the time scale anew: after a pause, a talk or a change of what it depends on.
void ApplyGameSpeed();
inline float m_fHighlightSpeed = 1; // the close-up's share in it
// The same for what happens in a fight, such as close-ups and aiming: while the player has stopped the time,
// it stands.
float GameSpeed();
void ChangeSpeed(float fScale = GameSpeed());

void ReadDoubleSpeed(eStageType type); // what the player has chosen in earlier runs
void SelectEndlessSpeed();             // double speed, for those who have the VIP grade
bool HasDoubleSpeed();                 // the player has it in this kind of stage
bool IsDoubleSpeed();
void ToggleBattleFast();
void ToggleBattleFastest();

void SetAutoSkill(bool bAuto);
void ToggleAutoSkill();
void SetAutoReplay(); // on; or asks first, and then off
void SetAutoReplayFalse();

}
