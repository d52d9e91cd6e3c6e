/*
 * Replaces the bundle that tables are read from by one with a single file, then lets the table
 * load itself. Text is first turned into the binary form, so LoadTable and LoadTableBytes share
 * one path.
 */
#include "support/Tables.h"

#include "content/TableSource.h"
#include "core/resources/ResourceMgr.h"

static const TableInfo& FindTable(std::string_view name) {
    auto tables = DataTblMgr::AllTables();
    auto found = std::ranges::find(tables, name, &TableInfo::name);
    // Thrown before the bundle is replaced, as callers look up the name first.
    if (found == tables.end()) throw std::runtime_error(fmt::format("there is no table {}", name));
    return *found;
}

void SetTableFile(const std::string& fileName, const std::string& bytes) {
    ResourceMgr::AddBundle("datatable", OpenBundle("datatable", MakeBundle({{fileName, bytes}})));
}

void LoadTableBytes(std::string_view name, const std::string& bytes) {
    SetTableFile(FindTable(name).Asset() + ".bytes", bytes);
    FindTable(name).Load();
}

void LoadTable(std::string_view name, std::string_view source) {
    List<std::string> mistakes;
    LoadTableBytes(name,
                   ReadSource(FindTable(name), {{std::string(name), std::string(source)}}, mistakes).Bytes());
    for (const std::string& mistake : mistakes) ADD_FAILURE() << mistake;
}
