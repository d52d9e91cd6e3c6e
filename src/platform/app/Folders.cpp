/*
 * Holds the paths that the rest of the program asks for, and makes file names out of addresses.
 * Own prefers a folder that was set; otherwise it takes the system's folder with the part from
 * KeepApart below it. That default is put together once, at the first call that needs it, so
 * KeepApart has to come earlier.
 */
#include "platform/app/Folders.h"

#include <SDL2/SDL.h>

namespace {

std::filesystem::path builtIn = "build/content/builtin";
std::filesystem::path package = "build/content/bundles";
std::filesystem::path own, apart;

// Where the system keeps a program's data for this player.
std::filesystem::path SystemFolder() {
    // SDL allocates this text, and it has to go back through SDL_free.
    std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("", "game"), SDL_free);
    if (!folder) throw std::runtime_error(fmt::format("The player's folder is missing. {}", SDL_GetError()));
    return folder.get();
}

}

namespace Folders {

const std::filesystem::path& BuiltIn() { return builtIn; }
void SetBuiltIn(std::filesystem::path folder) { builtIn = std::move(folder); }

const std::filesystem::path& Package() { return package; }
void SetPackage(std::filesystem::path folder) { package = std::move(folder); }

const std::filesystem::path& Own() {
    if (!own.empty()) return own;
    // If SystemFolder throws, this stays uninitialized, and the next call tries again.
    static const std::filesystem::path standard = SystemFolder() / apart;
    return standard;
}
void SetOwn(std::filesystem::path folder) { own = std::move(folder); }

NewDevice::NewDevice() : m_folder((std::filesystem::temp_directory_path() / "game-XXXXXX").string()) {
    // mkdtemp replaces the six X in the string itself, so m_folder holds the real name afterwards.
    if (!mkdtemp(m_folder.data())) throw std::system_error(errno, std::generic_category(), m_folder);
    SetOwn(m_folder);
}
NewDevice::~NewDevice() {
    // A destructor must not throw, so a failed removal passes silently.
    std::error_code ignored;
    std::filesystem::remove_all(m_folder, ignored);
}

void KeepApart(std::string_view address) {
    while (address.ends_with('/')) address.remove_suffix(1);
    // Since closing slashes are gone, an address with and without them shares one folder.
    apart = "@" + NameFor(address);
}

std::string NameFor(std::string_view address) {
    std::string name;
    for (char c : address) {
        bool plain = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '.' ||
                     c == '_' || c == '-';
        // The percent sign is escaped too, which keeps names distinct: "a/b" gives "a%2Fb", and
        // "a%2Fb" gives "a%252Fb". Without the cast, bytes above 7F could come out as negative
        // numbers.
        name += plain ? std::string(1, c) : fmt::format("%{:02X}", static_cast<unsigned char>(c));
    }
    return name;
}

}
