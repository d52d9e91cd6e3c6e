#pragma once

#include "data/Tables.h"

// Tables as people edit them: tab-separated text with a column for each value that the table uses. The
// content builder makes the binary assets from them. For the format see content/tables/README.md.

struct SourceRow {
    int line;
    std::shared_ptr<void> values; // laid out as the table's layout says
};

struct TableSource {
    const TableInfo* table;
    RowLayout layout;
    List<SourceRow> rows;
    std::shared_ptr<std::deque<std::string>> texts; // the rows point at them

    std::string Bytes() const;
};

// A table without rows is a source, too. What is wrong is left out and added to the mistakes, as Mistake
// gives it.
TableSource ReadSource(const TableInfo& table, std::string_view text, List<std::string>& mistakes);

// "ItemData.tsv:12: aItemOpt[0].nRate: …"
std::string Mistake(const TableInfo& table, int line, std::string_view column, std::string_view what);
