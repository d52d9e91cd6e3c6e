#pragma once

// What the game remembers on this device between runs: options, the last stage, marks of new possessions. A
// change is seen at once, is written at the end of its frame, and from then on survives a crash.

namespace Settings {

// For the start of the game. False, with a log line, while what earlier runs have stored can't be read: then
// all of the following raises an error, for an account that can't be read isn't one that is missing. Nothing
// is written over it, and each call tries again.
bool CanBeRead();

bool Has(std::string_view key);
void Delete(std::string_view key);

// 0 or empty when there is no such key, or when it holds another kind of value.
int Int(std::string_view key);
float Float(std::string_view key);
std::string Text(std::string_view key);

void Set(std::string_view key, int value);
void Set(std::string_view key, float value);
void Set(std::string_view key, std::string_view value);

// Passwords and the like, which nobody can read from the file alone. None when there is no such key or its
// text can't be read any more.
std::optional<std::string> Secret(std::string_view key);
void SetSecret(std::string_view key, std::string_view value);

// For the frame function, and for whoever must know that all is on the disk. What couldn't be written, as on
// a full disk, is tried again from time to time and at the end of the program.
bool Save();

}
