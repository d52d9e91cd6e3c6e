#pragma once

#include "content/TableSource.h"

// Finds codes that point nowhere, keys that stand twice, and gaps in indexes that may have none.
// References.cpp lists which columns belong together.

void CheckReferences(const List<TableSource>& allTables, List<std::string>& mistakes);
