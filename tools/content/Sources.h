#pragma once

// The files and folders that people have written in a folder, in the order of their names. Without backups
// and the like, which editors leave behind.
List<std::filesystem::path> FilesIn(const std::filesystem::path& folder);
