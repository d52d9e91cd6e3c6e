#pragma once

// Whole files, for those who load and store assets. Any thread may call these.

// None, with a log line, when it can't be read or is larger than any asset may be.
std::optional<std::string> ReadFile(const std::filesystem::path& file);

inline constexpr std::uint64_t GreatestAsset = 64 << 20;
