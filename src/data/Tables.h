#pragma once

#include "data/RowLayout.h"

// The list of all game tables, in the order in which the start loads them. The content builder and its checks
// go by it, too.

struct TableInfo {
    std::string_view name; // "ItemData": the asset is "_bin_ItemData", the source ItemData.tsv
    void (*load)(std::string_view asset);
    RowLayout (*layout)();
    std::shared_ptr<void> (*newRow)(); // with the values that a row has before it is read

    std::string Asset() const { return fmt::format("_bin_{}", name); }
    void Load() const { load(Asset()); }
};

namespace DataTblMgr {

std::span<const TableInfo> AllTables();
// What the parts of the game need to set themselves up.
std::span<const TableInfo> EarlyTables();
// The others, to be loaded one a frame while the player sees how far it is.
std::span<const TableInfo> LaterTables();

}
