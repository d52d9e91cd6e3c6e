#pragma once

#include "platform/assets/AssetStore.h"

// The file that a bundle is: a zip archive without folders, in memory or on disk. Bundle.h and the cache
// stand on this; nobody else needs it.

// Raise for what is no such archive. The label stands before the names of files in log lines.
std::shared_ptr<const AssetFiles> OpenArchive(std::string label, std::string bytes);
std::shared_ptr<const AssetFiles> OpenArchive(std::string label, const std::filesystem::path& file);

// Whether everything in it is as it was packed; if not, a log line says what is wrong. Unpacks all of it, so
// this is for another thread.
bool IsWholeArchive(const std::filesystem::path& file);
