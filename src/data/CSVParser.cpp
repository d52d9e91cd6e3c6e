/*
 * Cuts tab-separated text into fields. After loading, ReadLine has to run before a field can be
 * fetched: it splits one line into m_fields and sets the position back to the first field.
 * GetString and GetInt then move along that shared position.
 */
#include "data/CSVParser.h"

#include "core/resources/ResourceMgr.h"
#include "platform/base/ReadValue.h"

bool CSVParser::LoadFile(std::string_view strFilePath) {
    Ref<TextAsset> file = As<TextAsset>(ResourceMgr::Load("DataTable", strFilePath, eLoadType::AssetBundle));
    if (file)
        *this = CSVParser(file->Text());
    else
        Log::Write(fmt::format("Loading Fail{}", strFilePath));
    return static_cast<bool>(file);
}

// Where the first field of a text ends.
static std::size_t EndOfField(std::string_view text) {
    if (!text.starts_with('"')) return std::min(text.find('\t'), text.size());
    std::size_t end = text.find("\"\t");
    // A quote directly before a tab ends the field. With "ab" and a tab behind it, the closing
    // quote is found at 3 and 4 is returned, the place of the tab.
    if (end != text.npos) return end + 1;
    if (!text.ends_with('"')) throw std::runtime_error(fmt::format("Invalid CSV format: {}", text));
    return text.size();
}

bool CSVParser::ReadLine() {
    m_fields.clear();
    m_nextField = 0;
    if (m_nextLine == m_lines.size()) return false;
    for (std::string_view rest = m_lines[m_nextLine++]; !rest.empty();) {
        std::size_t end = EndOfField(rest);
        std::string field = Replace(rest.substr(0, end), "\"\"", "\"");
        if (rest.starts_with('"')) {
            // Doubled quotes are already single here, so an empty quoted field has become one
            // quote. This test removes it, and the next has to cope with an empty text.
            if (field.starts_with('"')) field.erase(0, 1);
            if (field.ends_with('"')) field.pop_back();
        }
        m_fields.push_back(std::move(field));
        // The 1 skips the tab. The last field has none, so the step is held to what is left, which
        // remove_prefix must not exceed.
        rest.remove_prefix(std::min(end + 1, rest.size()));
    }
    return true;
}

std::string CSVParser::GetString() {
    return m_nextField < m_fields.size() ? m_fields[m_nextField++] : std::string();
}

int CSVParser::GetInt() {
    std::string field = GetString();
    int number = -1;
    if (!field.empty() && !ReadValue(field, number))
        throw std::runtime_error(fmt::format("\"{}\" is no number", field));
    return number;
}
