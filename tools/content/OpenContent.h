#pragma once

enum class Tables { Texts, All };

// Gives tests, pictures and benchmarks the built content of the game without starting it: its bundles, its
// tables and the interface below which windows open.
void OpenContent(const std::filesystem::path& built, Tables tables = Tables::Texts);
