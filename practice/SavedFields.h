#pragma once

// The file that keeps a player: a line for each field with its name, and a last one which says that the file
// is whole. A field is a record, a list of them or a text, and each record is its bytes; the number is the
// size of one:
//
//     Notes.received 130 4d006900…
//
// So a field may come or go, and a record may grow at its end: what the file doesn't know keeps its default.

struct SavedField {
    std::size_t nSize = 0;
    std::string bytes;
    bool operator==(const SavedField&) const = default;

    template <class T> void Fill(T& record, std::size_t at = 0) const {
        static_assert(std::is_trivially_copyable_v<T>, "a record is its bytes");
        std::copy_n(bytes.data() + at * nSize, std::min({nSize, sizeof record, bytes.size()}),
                    reinterpret_cast<char*>(&record));
    }
    template <class T> void Fill(List<T>& records) const {
        records = List<T>(bytes.size() / nSize);
        for (std::size_t i = 0; i < records.size(); ++i) Fill(records[i], i);
    }
    void Fill(std::string& text) const { text = bytes; }
};
using SavedFields = std::map<std::string, SavedField>;

std::string WriteFields(const SavedFields& fields);
// None when the text is damaged or cut off.
std::optional<SavedFields> ReadFields(std::string_view text);

template <class T> std::span<const T> RecordsOf(const T& record) { return {&record, 1}; }
template <class T> std::span<const T> RecordsOf(const List<T>& records) { return records; }
inline std::span<const char> RecordsOf(const std::string& text) { return text; }

template <class Owner> std::string SavedName(std::string_view field) {
    return fmt::format("{}.{}", TypeName<Owner>(), field);
}

template <class Owner> void Save(const Owner& owner, SavedFields& fields) {
    owner.VisitFields([&](std::string_view name, const auto& field) {
        auto records = RecordsOf(field);
        auto* bytes = reinterpret_cast<const char*>(records.data());
        fields.insert_or_assign(SavedName<Owner>(name),
                                SavedField{sizeof records[0], {bytes, bytes + records.size_bytes()}});
    });
}

// False when nothing of it is there.
template <class Owner> bool Recall(Owner& owner, const SavedFields& fields) {
    bool isThere = false;
    owner.VisitFields([&](std::string_view name, auto& field) {
        auto stored = fields.find(SavedName<Owner>(name));
        if (stored == fields.end()) return;
        stored->second.Fill(field);
        isThere = true;
    });
    return isThere;
}
