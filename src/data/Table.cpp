/*
 * Loads the bytes of table assets and words the log lines for faulty tables.
 */
#include "data/Table.h"

#include "core/resources/ResourceMgr.h"
#include "platform/assets/Assets.h"

std::span<char> DataTblMgr::LoadBinary(std::string_view strFileName) {
    Ref<TextAsset> asset = As<TextAsset>(ResourceMgr::Load("DataTable", strFileName, eLoadType::AssetBundle));
    if (!asset) return {};
    // A deque leaves its elements in place when it grows at the end, so spans handed out earlier
    // stay valid.
    static std::deque<std::string> kept;
    return kept.emplace_back(asset->Bytes());
}

void DataTblMgr::LogBrokenRow(std::string_view strFileName, std::size_t row, const char* fault) {
    // Rows are passed in counted from 0 and logged from 1: a fault in the first reads "row 1".
    Log::Error(fmt::format("{}: row {}: {}", strFileName, row + 1, fault));
}

void LogDuplicate(std::string_view type, std::string_view key) {
    Log::Error(fmt::format("{}: {} stands twice", type, key));
}
