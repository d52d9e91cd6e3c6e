/*
 * Finds package offers by szCode; checking level and purchase limits is left to callers.
 */
#include "data/tables/PackageTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CPackageData> packages;
void PackageTbl::Add(const CPackageData& package) { packages.Add(package.szCode, package); }
Row<CPackageData> PackageTbl::GetData(std::string_view Code) { return packages.Get(Code); }
