#include "platform/settings/Secrets.h"

#include "platform/app/Folders.h"

#include <fcntl.h>
#include <fstream>
#include <sodium.h>
#include <unistd.h>

namespace {

constexpr std::size_t KeySize = crypto_aead_xchacha20poly1305_ietf_KEYBYTES;
constexpr std::size_t NonceSize = crypto_aead_xchacha20poly1305_ietf_NPUBBYTES;
constexpr std::size_t TagSize = crypto_aead_xchacha20poly1305_ietf_ABYTES;

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

// Empty when there is no sound key.
std::string ReadKey(const std::filesystem::path& path) {
    std::error_code none;
    if (!std::filesystem::is_regular_file(path, none) || std::filesystem::file_size(path, none) != KeySize)
        return {};
    using std::filesystem::perms;
    std::filesystem::permissions(path, perms::owner_read | perms::owner_write, none);
    std::string key(KeySize, '\0');
    return std::ifstream(path, std::ios::binary).read(key.data(), KeySize) ? key : "";
}

bool WriteKey(const std::filesystem::path& path, std::string_view key) {
    std::error_code none;
    std::filesystem::create_directories(path.parent_path(), none);
    int file = open(path.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, S_IRUSR | S_IWUSR);
    if (file < 0) return false;
    bool written = write(file, key.data(), key.size()) == static_cast<ssize_t>(key.size()) && !fsync(file);
    close(file);
    return written;
}

std::string FindOrMakeKey() {
    if (sodium_init() < 0) throw std::runtime_error("no source of random numbers");
    std::filesystem::path path = Folders::Own() / "settings.key";
    std::string key = ReadKey(path);
    if (!key.empty()) return key;

    std::error_code absent;
    std::filesystem::rename(path, path.string() + ".broken", absent);
    if (!absent) Log::Error("The key of the protected settings is broken: they can't be read any more");
    key.resize(KeySize);
    randombytes_buf(key.data(), key.size());
    if (!WriteKey(path, key))
        Log::Error("The key of the protected settings can't be kept for the next start");
    return key;
}

const std::string& Key() {
    static const std::string key = FindOrMakeKey();
    return key;
}

}

Sealed Seal(std::string_view text, std::string_view purpose) {
    const std::string& key = Key();
    std::string bytes(NonceSize + text.size() + TagSize, '\0');
    randombytes_buf(bytes.data(), NonceSize);
    crypto_aead_xchacha20poly1305_ietf_encrypt(Bytes(bytes) + NonceSize, nullptr, Bytes(text), text.size(),
                                               Bytes(purpose), purpose.size(), nullptr, Bytes(bytes),
                                               Bytes(key));
    return {bytes};
}

std::optional<std::string> Unseal(const Sealed& sealed, std::string_view purpose) {
    if (sealed.bytes.size() < NonceSize + TagSize) return std::nullopt;
    std::string_view nonce = sealed.bytes, hidden = nonce.substr(NonceSize);
    std::string text(hidden.size() - TagSize, '\0');
    int result = crypto_aead_xchacha20poly1305_ietf_decrypt(Bytes(text), nullptr, nullptr, Bytes(hidden),
                                                            hidden.size(), Bytes(purpose), purpose.size(),
                                                            Bytes(nonce), Bytes(Key()));
    if (result == 0) return text;
    Log::Warn(fmt::format("The protected setting {} can't be read", purpose));
    return std::nullopt;
}
