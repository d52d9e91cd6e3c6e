#pragma once

// Where the game finds its own files and where it may write. Tests have folders of their own.

namespace Folders {

// The assets that ship inside the application.
const std::filesystem::path& BuiltIn();
void SetBuiltIn(std::filesystem::path folder);

// The bundles that a full application package carries.
const std::filesystem::path& Package();
void SetPackage(std::filesystem::path folder);

// Settings and downloaded bundles; nothing is ever written outside of it. Throws while the system has no
// place for them: whoever went on elsewhere would begin anew.
const std::filesystem::path& Own();
void SetOwn(std::filesystem::path folder);
// For tools, which must not touch the player's game: a device on which nobody has ever played. As long as
// this lives, the own folder is a new one; then it goes with all that was written.
class NewDevice {
public:
    NewDevice();
    ~NewDevice();
    NewDevice(const NewDevice&) = delete;
    NewDevice& operator=(const NewDevice&) = delete;

private:
    std::string m_folder;
};
// At the start of a game that takes its content from another server: it gets a folder below, named after the
// address. That content says which server gets the player's account.
void KeepApart(std::string_view address);

// For a file or folder that is called after an address. Only plain characters of it reach the file system,
// and no two addresses share a name.
std::string NameFor(std::string_view address);

}
