#pragma once

#include "platform/base/Shared.h"
#include "player/model/CBAUserInfo.h"
#include "player/model/CStage.h"

// The player has chosen a floor or a boss in the window of a game mode, and goes on to the party window, from
// which he enters the battle. What the way there needs differs from mode to mode.

namespace ModeEntry {

// nIdx is the stage's number, or the floor's in the labyrinth. A mode that opens no party window, such as the
// real-time raid, is only made ready.
void Choose(eStageType mode, const Shared<CStage>& stage, int nIdx);

// A floor or a boss of which the player has no record.
Shared<CStage> NewStage(Row<CStageData> tbl);

// A match begins at once, with the player's parties for the arena.
void EnterMatch(std::string_view strStage, const Shared<CBAUserInfo>& opponent);

}
