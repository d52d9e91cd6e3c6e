/*
 * Seals texts with libsodium's XChaCha20-Poly1305 under one key, which is looked up at first need
 * and then held in memory. A key that had to be made exists only there until KeepKey writes it, so
 * that call must come before sealed texts are stored. The sealed bytes are the nonce, then the
 * hidden text with its tag.
 */
#include "platform/settings/Secrets.h"

#include "platform/app/Folders.h"
#include "platform/app/KeptFile.h"

#include <sodium.h>

namespace {

constexpr std::size_t KeySize = crypto_aead_xchacha20poly1305_ietf_KEYBYTES;
constexpr std::size_t NonceSize = crypto_aead_xchacha20poly1305_ietf_NPUBBYTES;
constexpr std::size_t TagSize = crypto_aead_xchacha20poly1305_ietf_ABYTES;

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

struct SealingKey {
    std::string bytes;
    bool isKept = false; // for the next start
};
std::optional<SealingKey> key; // once it was needed

std::filesystem::path KeyFile() { return Folders::Own() / "settings.key"; }

SealingKey FindOrMakeKey() {
    if (sodium_init() < 0) throw std::runtime_error("no source of random numbers");
    std::optional<std::string> stored = KeptFile::Read(KeyFile(), KeySize);
    if (stored && stored->size() == KeySize) {
        using std::filesystem::perms;
        // Takes the error when the rights can't be changed; the key is used all the same.
        std::error_code readOnly;
        std::filesystem::permissions(KeyFile(), perms::owner_read | perms::owner_write, readOnly);
        return {std::move(*stored), true};
    }
    // A key of the wrong length can't open anything. Its file goes aside and a new key is made,
    // with which older seals fail.
    if (stored) {
        KeptFile::SetAside(KeyFile());
        Log::Error("The key of the protected settings is broken: they can't be read any more");
    }
    SealingKey made{std::string(KeySize, '\0')};
    randombytes_buf(made.bytes.data(), KeySize);
    return made;
}

const std::string& Key() {
    if (!key) key = FindOrMakeKey();
    return key->bytes;
}

}

void Secrets::FindKey() { Key(); }

bool Secrets::KeepKey() {
    // Without a key in memory, this run has sealed nothing that would need one.
    if (!key || key->isKept) return true;
    return key->isKept = Guard("protected settings", [] { KeptFile::Write(KeyFile(), key->bytes); });
}

Sealed Seal(std::string_view text, std::string_view purpose) {
    const std::string& sealing = Key();
    // A text of 5 bytes takes 24 + 5 + 16 = 45 bytes.
    std::string bytes(NonceSize + text.size() + TagSize, '\0');
    // The nonce must be new for each seal: using one twice with the same key would give the texts
    // away.
    randombytes_buf(bytes.data(), NonceSize);
    crypto_aead_xchacha20poly1305_ietf_encrypt(Bytes(bytes) + NonceSize, nullptr, Bytes(text), text.size(),
                                               Bytes(purpose), purpose.size(), nullptr, Bytes(bytes),
                                               Bytes(sealing));
    return {bytes};
}

std::optional<std::string> Unseal(const Sealed& sealed, std::string_view purpose) {
    // Also keeps the subtraction of TagSize below from wrapping around. An empty seal, as for a
    // missing setting, ends here without a log line.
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
