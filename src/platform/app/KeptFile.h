#pragma once

// Files that the game writes itself and reads back at its next start, such as the player's settings. Whether
// there is one and whether it can be read are different questions here: whoever takes "it can't be read" for
// "there is none" begins anew, and writes over what the player still has.

namespace KeptFile {

// There may well be one, and nobody can tell what is in it: a failing disk, a missing right, another program.
struct Unreadable : std::runtime_error {
    Unreadable(const std::filesystem::path& file, std::string_view why);
};

enum class State {
    Absent,
    Sound,
    Damaged, // no file, or larger than it can be
};
// Throws Unreadable.
State Look(const std::filesystem::path& file, std::uintmax_t greatestSize);
// None only when there is none; empty for a damaged one. Throws Unreadable.
std::optional<std::string> Read(const std::filesystem::path& file, std::uintmax_t greatestSize);

// At every moment the file is the old one or the new one, and whole. Only this player may open it. Throws
// when it can't be written.
void Write(const std::filesystem::path& file, std::string_view bytes);

// A damaged one makes room and stays under another name, which is returned; the files that belong to it are
// called after it and have these endings.
std::filesystem::path SetAside(const std::filesystem::path& file,
                               std::initializer_list<std::string_view> endings = {});

}
