/*
 * Gathers the bytes of a table in one string, with no padding between values.
 */
#pragma once

// Writes value after value as TableReader reads them.

class TableWriter {
public:
    const std::string& Bytes() const { return m_bytes; }

    // A text must come as std::string_view; a value of another type is appended as it lies in
    // memory.
    template <class T> void Write(const T& value) {
        if constexpr (std::same_as<T, std::string_view>)
            WriteText(value);
        else
            m_bytes.append(reinterpret_cast<const char*>(&value), sizeof(T));
    }

private:
    void WriteText(std::string_view text);

    std::string m_bytes;
};
