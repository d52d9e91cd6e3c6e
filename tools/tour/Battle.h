#pragma once

// Fights a stage with a boss and shows its moments: the way, the meeting, a blow, a skill, a close-up, the
// boss, the end. The player is in the lobby. False when the stage doesn't come to its end.
bool WatchBattle(const std::function<void(std::string_view screen)>& look);
