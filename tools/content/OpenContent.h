#pragma once

// Gives tests, pictures and benchmarks the built content of the game without starting it: its bundles, its
// texts and the interface below which windows open.
void OpenContent(const std::filesystem::path& built);
