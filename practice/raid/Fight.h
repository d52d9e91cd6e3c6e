#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/Raid.h"

// The battle of a real-time raid, as its server sees it. Whoever isn't played by the player's phone is played
// here, by the game's own code and without a screen, and every hit is judged here, by the rules that the game
// has for its other battles. So the server has to be a program of its own.

namespace Fight {

using Members = Array<RAID_MEMBER_DATA_S, 5>;

void Begin(Row<CStageData> stage, int room, const Members& members,
           const INDUN_MASTER_INFO_RES_S_TO_C& master);
// False when a side has fallen.
bool Advance(float seconds);
float Seconds(); // since it began
void End();

// His phone plays the boss, and whoever was master before.
void SetMaster(const INDUN_MASTER_INFO_RES_S_TO_C& master);

}
