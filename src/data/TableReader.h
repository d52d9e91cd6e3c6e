#pragma once

// Takes value after value from a table's binary asset. Numbers are little-endian and unaligned; a text has
// its length in front, seven bits a byte. Texts stay where they are: what is read only points at them.

struct BrokenTable : std::runtime_error {
    using runtime_error::runtime_error;
};

class TableReader {
public:
    // The bytes must outlive the texts. They change where line marks become line breaks.
    explicit TableReader(std::span<char> bytes) : m_bytes(bytes) {}

    bool AtEnd() const { return m_at == m_bytes.size(); }

    // A number, a flag or a text. Raises BrokenTable when the bytes don't hold it.
    template <class T> T Read() {
        if constexpr (std::same_as<T, bool>)
            return *Take(1) != 0;
        else if constexpr (std::same_as<T, std::string_view>)
            return ReadText();
        else {
            T value;
            std::memcpy(&value, Take(sizeof(T)), sizeof(T));
            return value;
        }
    }
    // A text whose "\n" marks become line breaks.
    std::string_view ReadLines();

private:
    char* Take(std::size_t count) {
        if (count > m_bytes.size() - m_at) [[unlikely]]
            throw BrokenTable("ends too early");
        m_at += count;
        return m_bytes.data() + m_at - count;
    }
    std::string_view ReadText() {
        auto first = static_cast<unsigned char>(*Take(1));
        std::size_t length = first < 0x80 ? first : TakeLongLength(first & 0x7F);
        return {Take(length), length};
    }
    std::size_t TakeLongLength(std::size_t length);

    std::span<char> m_bytes;
    std::size_t m_at = 0;
};
