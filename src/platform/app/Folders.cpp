#include "platform/app/Folders.h"

#include <SDL2/SDL.h>

namespace {

std::filesystem::path builtIn = "build/content/builtin";
std::filesystem::path package = "build/content/bundles";
std::filesystem::path own;

// Where the system keeps a program's data for this player.
std::filesystem::path SystemFolder() {
    std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("", "game"), SDL_free);
    return folder ? folder.get() : ".";
}

}

namespace Folders {

const std::filesystem::path& BuiltIn() { return builtIn; }
void SetBuiltIn(std::filesystem::path folder) { builtIn = std::move(folder); }

const std::filesystem::path& Package() { return package; }
void SetPackage(std::filesystem::path folder) { package = std::move(folder); }

const std::filesystem::path& Own() {
    if (!own.empty()) return own;
    static const std::filesystem::path standard = SystemFolder();
    return standard;
}
void SetOwn(std::filesystem::path folder) { own = std::move(folder); }

}
