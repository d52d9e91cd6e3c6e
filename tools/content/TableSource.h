#pragma once

#include "data/Tables.h"

// Tables as people edit them: tab-separated text with a column for each value that the table uses. The
// content builder makes the binary assets from them. For the format see content/tables/README.md.

struct SourceRow {
    std::string place;            // "StringData/guild.tsv:12"
    std::shared_ptr<void> values; // laid out as the table's layout says
};

struct TableSource {
    const TableInfo* table;
    RowLayout layout;
    List<SourceRow> rows;
    std::shared_ptr<std::deque<std::string>> texts; // the rows point at them

    std::string Bytes() const;
};

// Texts by the names of their files, which give the rows their order. A table without any is a source, too.
// What is wrong is left out and added to the mistakes, as Mistake gives it.
TableSource ReadSource(const TableInfo& table, const std::map<std::string, std::string>& files,
                       List<std::string>& mistakes);

// "ItemData.tsv:12: aItemOpt[0].nRate: …"
std::string Mistake(std::string_view place, std::string_view column, std::string_view what);
