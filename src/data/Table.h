#pragma once

#include "data/Row.h"
#include "data/TableReader.h"

// What all game tables share: loading an asset of the bundle "DataTable" row by row, and finding rows by
// their index or code. A table itself is a namespace with its collections in it, see tables/.

namespace DataTblMgr {

// The bytes of a table's asset, kept as long as the program runs; empty when there is no such asset.
std::span<char> LoadBinary(std::string_view strFileName);

// A broken table keeps the rows before the fault.
void LogBrokenRow(std::string_view strFileName, std::size_t row, const char* fault);
void LogDuplicate(std::string_view typeName, std::string_view key);

// Hands each row to the table, in file order.
template <class T, class Take> void Load(std::string_view strFileName, const Take& take) {
    static std::deque<T> rows;
    TableReader reader(LoadBinary(strFileName));
    while (!reader.AtEnd()) {
        try {
            T row;
            reader.Read(row);
            rows.push_back(std::move(row));
        } catch (const BrokenTable& fault) {
            LogBrokenRow(strFileName, rows.size(), fault.what());
            return;
        }
        take(rows.back());
    }
}

}

// Rows by index or by code.
template <class Key, class T> class RowMap : public Map<Key, Row<T>> {
public:
    // The first row with a key stays.
    void Add(const Key& key, const T& row) {
        if (!this->emplace(key, &row).second) DataTblMgr::LogDuplicate(TypeName<T>(), fmt::format("{}", key));
    }
    Row<T> Get(const Key& key) const {
        const Row<T>* found = this->Find(key);
        return found ? *found : nullptr;
    }
};
