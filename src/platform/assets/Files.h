#pragma once

// Whole files, for those who load and store assets. Any thread may call these.

inline constexpr std::uint64_t GreatestAsset = 64 << 20;

// None, with a log line, when it can't be read or is too large.
std::optional<std::string> ReadFile(const std::filesystem::path& file,
                                    std::uint64_t greatestSize = GreatestAsset);
