#pragma once

#include "content/TableSource.h"

// Finds codes that point nowhere, effects and sounds that aren't among the sources of the bundles, keys that
// stand twice, and gaps in indexes that may have none. References.cpp lists which columns belong together.

void CheckReferences(const List<TableSource>& allTables, const std::filesystem::path& bundles,
                     List<std::string>& mistakes);
