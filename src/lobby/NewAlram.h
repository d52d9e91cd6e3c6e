#pragma once

// The red dots that tell the player where something is new.

namespace NewAlram {

void Update_BattleArenaLastTime(std::int64_t tLastBattle);

}
