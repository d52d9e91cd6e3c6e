/*
 * Reads a whole file into a string, asking for the size first, so that a file that is too large
 * takes up no memory; an empty file gives an empty string, not none.
 */
#include "platform/assets/Files.h"

#include <fstream>

std::optional<std::string> ReadFile(const std::filesystem::path& file, std::uint64_t greatestSize) {
    std::error_code error;
    std::uint64_t size = std::filesystem::file_size(file, error);
    bool isTooLarge = !error && size > greatestSize;
    std::string bytes(error || isTooLarge ? 0 : size, '\0');
    std::ifstream stream(file, std::ios::binary);
    if (!error && !isTooLarge && stream.read(bytes.data(), std::ssize(bytes))) return bytes;
    Log::Error(fmt::format("{}: {}", file.string(), isTooLarge ? "too large" : "can't be read"));
    return {};
}
