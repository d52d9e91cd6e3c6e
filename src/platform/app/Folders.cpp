#include "platform/app/Folders.h"

namespace {

std::filesystem::path builtIn = "build/content/builtin";
std::filesystem::path package = "build/content/bundles";
std::filesystem::path own = ".";

}

namespace Folders {

const std::filesystem::path& BuiltIn() { return builtIn; }
void SetBuiltIn(std::filesystem::path folder) { builtIn = std::move(folder); }

const std::filesystem::path& Package() { return package; }
void SetPackage(std::filesystem::path folder) { package = std::move(folder); }

const std::filesystem::path& Own() { return own; }
void SetOwn(std::filesystem::path folder) { own = std::move(folder); }

}
