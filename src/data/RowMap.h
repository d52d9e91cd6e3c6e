#pragma once

#include "core/debug/CpDebug.h"
#include "data/Row.h"

// How tables find their rows, by index or by code.

void LogDuplicate(std::string_view type, std::string_view key);

template <class Key, class T> class RowMap {
public:
    // The first row with a key stays.
    void Add(const Key& key, const T& row) {
        if (m_byKey.emplace(key, &row).second)
            m_rows.push_back(&row);
        else if (++m_duplicates <= LoggedDuplicates)
            LogDuplicate(TypeName<T>(), fmt::format("{}", key));
    }
    Row<T> Get(const Key& key) const {
        const Row<T>* found = m_byKey.Find(key);
        return found ? *found : nullptr;
    }

    // In file order.
    const List<Row<T>>& Rows() const { return m_rows; }
    int Count() const { return static_cast<int>(m_rows.size()); }

private:
    static constexpr int LoggedDuplicates = 10; // garbage may hold millions

    Map<Key, Row<T>> m_byKey;
    List<Row<T>> m_rows;
    int m_duplicates = 0;
};

// The row at a place of a list, counted from 0; none outside.
template <class T> Row<T> RowAt(const List<Row<T>>& rows, std::int64_t place) {
    return place >= 0 && place < static_cast<std::int64_t>(rows.size()) ? rows[place] : nullptr;
}

// Pass on what a look-up gave; a miss is a line in the engine's log or in the developer log. It is none when
// there was no text at all to look for.
template <class T, class Key> Row<T> LogMiss(Row<T> row, std::string_view text, const Key& key) {
    bool isNothing = false;
    if constexpr (std::same_as<Key, std::string_view>) isNothing = !key.data();
    if (!row && !isNothing) Log::Write(fmt::format("{}{}", text, key));
    return row;
}
template <class T, class Key> Row<T> DebugMiss(Row<T> row, std::string_view text, const Key& key) {
    if (!row) CpDebug::Log(fmt::format("{}{}", text, key));
    return row;
}
