#pragma once

// Reads a table's rows from its binary asset, field by field in the order of the row's FIELDS. Numbers are
// little-endian and unaligned; a text has its length in front, seven bits a byte. Texts stay where they are:
// a row only points at them.

struct BrokenTable : std::runtime_error {
    using runtime_error::runtime_error;
};

class TableReader {
public:
    // The bytes must outlive the rows. They change where line marks become line breaks.
    explicit TableReader(std::span<char> bytes) : m_bytes(bytes) {}

    bool AtEnd() const { return m_at == m_bytes.size(); }

    // Raises BrokenTable, with the field's name, when the bytes don't hold a whole row.
    template <HasFields T> void Read(T& row) { row.VisitFields(*this); }

    template <class T> void operator()(std::string_view name, T& field) {
        m_field = name;
        ReadField(field);
    }

private:
    template <class T>
    requires std::is_arithmetic_v<T> || std::is_enum_v<T>
    void ReadField(T& field) { std::memcpy(&field, Take(sizeof(T)), sizeof(T)); }
    void ReadField(bool& field) { field = *Take(1) != 0; }
    void ReadField(std::string_view& field) {
        std::size_t length = TakeLength();
        field = {Take(length), length};
    }
    template <HasFields T> void ReadField(T& field) { field.VisitFields(*this); }
    template <class T, std::size_t N> void ReadField(Array<T, N>& field) {
        for (T& entry : field) ReadField(entry);
    }
    template <class A, class B> void ReadField(const PairedFields<A, B>& fields) {
        for (std::size_t i = 0; i < fields.first.size(); ++i) {
            ReadField(fields.first[i]);
            ReadField(fields.second[i]);
        }
    }
    template <class Stored, class T> void ReadField(const StoredField<Stored, T>& stored) {
        Stored value;
        ReadField(value);
        stored.field = static_cast<T>(value);
    }
    template <class T> void ReadField(const LinesField<T>& lines) {
        ReadField(lines.field);
        BreakLines(lines.field);
    }

    void BreakLines(std::string_view& text);
    template <std::size_t N> void BreakLines(Array<std::string_view, N>& texts) {
        for (std::string_view& text : texts) BreakLines(text);
    }

    char* Take(std::size_t count) {
        if (count > m_bytes.size() - m_at) [[unlikely]]
            Fail("ends too early");
        m_at += count;
        return m_bytes.data() + m_at - count;
    }
    std::size_t TakeLength() {
        auto first = static_cast<unsigned char>(*Take(1));
        return first < 0x80 ? first : TakeLongLength(first & 0x7F);
    }
    std::size_t TakeLongLength(std::size_t length);
    [[noreturn]] void Fail(std::string_view what) const;

    std::span<char> m_bytes;
    std::size_t m_at = 0;
    std::string_view m_field;
};
