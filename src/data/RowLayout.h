#pragma once

#include "core/Language.h"
#include "data/TableReader.h"
#include "data/TableWriter.h"
#include "platform/base/ReadValue.h"

// A row's values one by one, in the order in which files hold them. It comes from the row's FIELDS, and the
// binary form, the columns of sources and the checks all follow from it.

// How one type of value is read and written.
struct ValueKind {
    std::string_view type;
    void (*read)(TableReader& reader, void* value);
    void (*write)(TableWriter& writer, const void* value);
    // False when the text is no such value; the value then stays as it was.
    bool (*parse)(std::string_view text, void* value);
};

struct RowValue {
    std::string path; // as code names it: nIdx, aReward[1].Code, aName[EN]
    std::ptrdiff_t offset;
    const ValueKind* kind;

    void* In(void* row) const { return static_cast<char*>(row) + offset; }
    const void* In(const void* row) const { return static_cast<const char*>(row) + offset; }
};

struct RowLayout {
    List<RowValue> values;

    // Raises BrokenTable, with the value's path, when the bytes don't hold a whole row.
    void Read(TableReader& reader, void* row) const;
    void Write(TableWriter& writer, const void* row) const;

    template <HasFields T> static RowLayout Of();
};

template <class T, class Stored> struct KindOf {
    static void Read(TableReader& reader, void* value) {
        *static_cast<T*>(value) = static_cast<T>(reader.Read<Stored>());
    }
    static void Write(TableWriter& writer, const void* value) {
        writer.Write(static_cast<Stored>(*static_cast<const T*>(value)));
    }
    static bool Parse(std::string_view text, void* value) {
        if constexpr (std::same_as<T, std::string_view>) {
            *static_cast<T*>(value) = text;
        } else {
            // What files can't hold is no value either, as 0.5 for a whole number.
            std::conditional_t<std::is_enum_v<T>, T, Stored> parsed;
            if (!ReadValue(text, parsed)) return false;
            *static_cast<T*>(value) = static_cast<T>(parsed);
        }
        return true;
    }
    static constexpr ValueKind kind = {TypeName<T>(), Read, Write, Parse};
};

struct KindOfLines : KindOf<std::string_view, std::string_view> {
    static void Read(TableReader& reader, void* value) {
        *static_cast<std::string_view*>(value) = reader.ReadLines();
    }
    static constexpr ValueKind kind = {"text", Read, Write, Parse};
};

// Visits the fields of a row and lists their values.
class RowLister {
public:
    RowLister(const void* row, List<RowValue>& values, std::string prefix = "")
        : m_row(static_cast<const char*>(row)), m_values(values), m_prefix(std::move(prefix)) {}

    template <class T> void operator()(std::string_view name, T& field) {
        Add(m_prefix + std::string(name), field);
    }

private:
    template <class T> void Add(const std::string& path, T& value) {
        if constexpr (HasFields<T>)
            value.VisitFields(RowLister(m_row, m_values, path + "."));
        else
            AddValue<KindOf<T, T>>(path, value);
    }
    template <class T, std::size_t N> void Add(const std::string& path, std::span<T, N> entries) {
        for (std::size_t i = 0; i < N; ++i) Add(EntryPath(path, i, N), entries[i]);
    }
    template <class T, std::size_t N> void Add(const std::string& path, Array<T, N>& entries) {
        Add(path, std::span<T, N>(entries));
    }
    template <class T, std::size_t N, class U>
    void Add(const std::string& path, PairedFields<Array<T, N>, Array<U, N>> pairs) {
        // The path ends with "Pairs(aSkill, aCoolTime)".
        std::size_t begin = path.find('(') + 1, comma = path.find(", ");
        for (std::size_t i = 0; i < N; ++i) {
            Add(EntryPath(m_prefix + path.substr(begin, comma - begin), i, N), pairs.first[i]);
            Add(EntryPath(m_prefix + path.substr(comma + 2, path.size() - comma - 3), i, N), pairs.second[i]);
        }
    }
    template <class Stored, class T> void Add(const std::string& path, StoredField<Stored, T> stored) {
        AddValue<KindOf<T, Stored>>(path, stored.field);
    }
    void Add(const std::string& path, LinesField<std::string_view> lines) {
        AddValue<KindOfLines>(path, lines.field);
    }
    template <std::size_t N> void Add(const std::string& path, LinesField<Array<std::string_view, N>> lines) {
        for (std::size_t i = 0; i < N; ++i) AddValue<KindOfLines>(EntryPath(path, i, N), lines.field[i]);
    }

    template <class Kind, class T> void AddValue(const std::string& path, T& value) {
        m_values.push_back({path, reinterpret_cast<const char*>(&value) - m_row, &Kind::kind});
    }
    // aReward[1], and aName[EN] for a text in all languages.
    static std::string EntryPath(const std::string& path, std::size_t entry, std::size_t count);

    const char* m_row;
    List<RowValue>& m_values;
    std::string m_prefix;
};

template <HasFields T> RowLayout RowLayout::Of() {
    RowLayout layout;
    T row;
    row.VisitFields(RowLister(&row, layout.values));
    return layout;
}
