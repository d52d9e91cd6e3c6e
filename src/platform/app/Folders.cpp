#include "platform/app/Folders.h"

namespace {

std::filesystem::path builtIn = "content";
std::filesystem::path own = ".";

}

namespace Folders {

const std::filesystem::path& BuiltIn() { return builtIn; }
void SetBuiltIn(std::filesystem::path folder) { builtIn = std::move(folder); }

const std::filesystem::path& Own() { return own; }
void SetOwn(std::filesystem::path folder) { own = std::move(folder); }

}
