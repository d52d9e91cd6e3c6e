#pragma once

// Plays a written sound, see content/README.md, and records it as an Ogg file.

// Raises when there is a mistake in it.
void MakeSound(const std::filesystem::path& written, const std::filesystem::path& recorded);
