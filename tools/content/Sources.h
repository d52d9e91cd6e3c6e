#pragma once

// The files and folders that people have written in a folder, in the order of their names. Without backups
// and the like, which editors leave behind.
List<std::filesystem::path> FilesIn(const std::filesystem::path& folder);

// A file that is made of them. Raises when it can't be written whole, as on a full disk.
void WriteWhole(const std::filesystem::path& file, std::string_view bytes);
