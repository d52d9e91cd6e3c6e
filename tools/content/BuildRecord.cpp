/*
 * Holds the origin of each made file in a map that is read from a text file at the start and goes
 * back to it only in Save.
 */
#include "content/BuildRecord.h"

#include <fstream>
#include <sodium.h>

// A line a file: its origin, a blank and its path.
BuildRecord::BuildRecord(Path file) : m_file(std::move(file)) {
    std::ifstream stream(m_file);
    // One blank is taken off and the rest of the line is the path, which may therefore hold blanks
    // itself.
    for (std::string origin, made; stream >> origin && stream.get() && std::getline(stream, made);)
        m_origins[made] = origin;
}

void BuildRecord::Save() const {
    std::filesystem::create_directories(m_file.parent_path());
    std::ofstream stream(m_file);
    for (auto& [made, origin] : m_origins) stream << origin << ' ' << made.string() << '\n';
    if (!stream.flush()) throw std::runtime_error(m_file.string() + " can't be written");
}

std::string BuildRecord::OriginOf(const Path& made) const {
    auto found = m_origins.find(made);
    return found != m_origins.end() && std::filesystem::exists(made) ? found->second : "";
}

std::string BuildRecord::Short(std::string_view origin) {
    // The shortest hash that libsodium offers here, 16 bytes, which become 32 hexadecimal digits.
    std::array<unsigned char, crypto_generichash_BYTES_MIN> hash;
    crypto_generichash(hash.data(), hash.size(), reinterpret_cast<const unsigned char*>(origin.data()),
                       origin.size(), nullptr, 0);
    std::string text;
    for (unsigned char byte : hash) text += fmt::format("{:02x}", byte);
    return text;
}
