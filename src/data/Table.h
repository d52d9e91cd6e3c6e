#pragma once

#include "data/RowLayout.h"
#include "data/RowMap.h"

// What all game tables share: loading a binary asset of the bundle "DataTable" row by row. A table itself is
// a namespace with its collections in it, see tables/; Tables.h lists them all.

namespace DataTblMgr {

// The bytes of a table's asset, kept as long as the program runs; empty when there is no such asset.
std::span<char> LoadBinary(std::string_view strFileName);

void LogBrokenRow(std::string_view strFileName, std::size_t row, const char* fault);

// Hands each row to the table, in file order. A broken asset gives the rows before the fault.
template <class T> void Load(std::string_view strFileName, void (*add)(const T& row)) {
    static std::deque<T> rows;
    std::size_t earlier = rows.size();
    RowLayout layout = RowLayout::Of<T>();
    TableReader reader(LoadBinary(strFileName));
    try {
        while (!reader.AtEnd()) {
            layout.Read(reader, &rows.emplace_back());
            add(rows.back());
        }
    } catch (const BrokenTable& fault) {
        rows.pop_back();
        LogBrokenRow(strFileName, rows.size() - earlier, fault.what());
    }
}

}
