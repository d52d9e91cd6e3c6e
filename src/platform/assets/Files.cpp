#include "platform/assets/Files.h"

#include <fstream>

std::optional<std::string> ReadFile(const std::filesystem::path& file, std::uint64_t greatestSize) {
    std::error_code error;
    std::uint64_t size = std::filesystem::file_size(file, error);
    std::ifstream stream(file, std::ios::binary);
    if (error || !stream || size > greatestSize) {
        Log::Error(fmt::format("{}: {}", file.string(),
                               size > greatestSize && !error ? "too large" : "can't be read"));
        return {};
    }
    std::string bytes(size, '\0');
    stream.read(bytes.data(), static_cast<std::streamsize>(size));
    bytes.resize(static_cast<std::size_t>(stream.gcount()));
    return bytes;
}
