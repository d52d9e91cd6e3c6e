#pragma once

// Reads tab-separated text, line by line and field by field. A field may stand in double quotes, in which two
// of them mean one, as spreadsheets write them.

class CSVParser {
public:
    CSVParser() = default;
    explicit CSVParser(std::string_view text) : m_lines(SplitLines(text)) {}

    // From the bundle "DataTable". False, with a log line, when there is no such text.
    bool LoadFile(std::string_view strFilePath);

    // False at the end. Raises an error for a quoted field without end.
    bool ReadLine();
    const List<std::string>& Fields() const { return m_fields; }

    // The next field of the line; empty behind the last one.
    std::string GetString();
    // -1 for an empty field. Raises an error for any other text that is no number.
    int GetInt();

private:
    List<std::string> m_lines;
    std::size_t m_nextLine = 0;
    List<std::string> m_fields;
    std::size_t m_nextField = 0;
};
