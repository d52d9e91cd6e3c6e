#pragma once

// Where the game finds its own files and where it may write. Tests have folders of their own.

namespace Folders {

// The assets that ship inside the application.
const std::filesystem::path& BuiltIn();
void SetBuiltIn(std::filesystem::path folder);

// The bundles that a full application package carries.
const std::filesystem::path& Package();
void SetPackage(std::filesystem::path folder);

// Settings and downloaded bundles; nothing is ever written outside of it.
const std::filesystem::path& Own();
void SetOwn(std::filesystem::path folder);

}
