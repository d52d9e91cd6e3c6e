#pragma once

// Fights a stage with a boss as a player does, by touches, and shows its moments: the way, the meeting, a
// blow, a skill, a close-up, the boss, the end. The player is in the lobby. False when the stage doesn't come
// to its end.
bool WatchBattle(const std::function<void(std::string_view screen)>& look);

// Touches a skill that is ready, as long as there is one.
void UseReadySkill();
