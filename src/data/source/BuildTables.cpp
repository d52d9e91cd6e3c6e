/*
 * Turns each table's .tsv in a folder into the bytes of its asset, and gathers the mistakes from
 * all sources in one list.
 */
#include "data/source/BuildTables.h"

#include "data/source/TableSource.h"

#include <fstream>

static std::string ReadFile(const std::filesystem::path& file) {
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
}

BuiltTables BuildTables(const std::filesystem::path& folder) {
    BuiltTables built;
    List<TableSource> sources;
    for (const TableInfo& table : DataTblMgr::AllTables()) {
        std::filesystem::path file = folder / fmt::format("{}.tsv", table.name);
        // A table without a source is left out and counts as no mistake.
        if (!std::filesystem::exists(file)) continue;
        sources.push_back(ReadSource(table, ReadFile(file), built.mistakes));
        // ItemData.tsv ends up under "_bin_ItemData.bytes".
        built.files[table.Asset() + ".bytes"] = sources.back().Bytes();
    }
    return built;
}
