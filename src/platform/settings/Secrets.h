#pragma once

// Texts that only this player on this device can read. The key lies in a file of its own, which nobody else
// may open.

struct Sealed {
    std::string bytes;
};

// The purpose, a setting's name, is part of the seal: a text moved to another setting can't be read there.
Sealed Seal(std::string_view text, std::string_view purpose);
// None when it is empty, was changed, or was sealed with another key.
std::optional<std::string> Unseal(const Sealed& sealed, std::string_view purpose);

namespace Secrets {

// Throws when there is a key that can't be read: then the texts that were sealed with it can't be either.
void FindKey();
// For whoever stores sealed texts, before he does: without their key nobody could ever read them. False, with
// a log line, when it can't be kept.
bool KeepKey();

}
