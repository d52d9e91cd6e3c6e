#pragma once

// Plays the music and the noises of the game, which are written down as notes; content/README.md tells how.
// Raises for a mistake, with file and line.
void PlayNotes(const std::filesystem::path& notes, const std::filesystem::path& sound);
