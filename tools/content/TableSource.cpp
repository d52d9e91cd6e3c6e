/*
 * Reads tables from text into rows laid out in memory and writes those rows as bytes. ReadSource
 * runs one SourceReader over each file: the first line gives the columns, a later line with text
 * in it gets a new row, and its cells are split until a piece belongs to a single value, which
 * parses it into the row. Cells are stored in the source's texts first, since the rows hold views
 * of them. Mistakes are collected with their places.
 */
#include "content/TableSource.h"

#include "data/CSVParser.h"

namespace {

// What the game puts numbers and names in place of: {0}, <aa0>.
std::set<std::string_view> Placeholders(std::string_view text) {
    // "{0} hits <aa0>" gives {0} and <aa0>. Being a set, it lets a translation change their order
    // or repeat them. A bracket that is never closed ends the search.
    std::set<std::string_view> found;
    for (std::size_t at, end; (at = text.find_first_of("{<")) != text.npos; text.remove_prefix(end + 1)) {
        end = text.find(text[at] == '{' ? '}' : '>', at);
        if (end == text.npos) break;
        found.insert(text.substr(at, end + 1 - at));
    }
    return found;
}

class SourceReader {
public:
    SourceReader(TableSource& source, std::string_view file, List<std::string>& mistakes)
        : m_source(source), m_file(file), m_mistakes(mistakes) {}

    void Read(std::string_view text) {
        CSVParser lines(text);
        try {
            // Lines whose cells are all empty make no row but are counted. When the parser raises,
            // the rows read before stay, and the mistake names the line at which it stopped.
            for (; lines.ReadLine(); ++m_line) {
                if (m_line == 1)
                    ReadColumns(lines.Fields());
                else if (!std::ranges::all_of(lines.Fields(), &std::string::empty))
                    ReadRow(lines.Fields());
            }
        } catch (const std::runtime_error& fault) { AddMistake("", fault.what()); }
    }

private:
    void ReadColumns(const List<std::string>& names) {
        for (const std::string& name : names) {
            List<std::string> parts = PartsOf(name);
            if (m_columns.Contains(name))
                AddMistake(name, "stands twice");
            else if (!Find(name) && parts.empty())
                AddMistake(name, "the table has no such column");
            else if (!parts.empty() && parts[0].ends_with("[KR]"))
                AddMistake(name, fmt::format("needs a language, {}[EN]", name));
            else {
                m_columns.push_back(name);
                continue;
            }
            // A rejected column keeps an empty entry, so that the cells after it still meet their
            // own columns.
            m_columns.push_back("");
        }
    }

    void ReadRow(const List<std::string>& cells) {
        // The row's memory is held by a shared pointer, so m_row stays valid when the list of rows
        // grows.
        m_row = m_source.rows.emplace_back(Place(), m_source.table->newRow()).values.get();
        m_isFilled.assign(m_source.layout.values.size(), false);
        for (std::size_t i = 0; i < cells.size(); ++i) {
            if (i >= m_columns.size())
                AddMistake(cells[i], "has no column");
            else if (!m_columns[i].empty())
                Fill(m_columns[i], m_source.texts->emplace_back(cells[i]));
        }
        FillLanguages();
    }

    // A cell without text leaves the value that a row has anyway.
    void Fill(const std::string& path, std::string_view cell) {
        if (cell.empty()) return;
        if (const RowValue* value = Find(path)) {
            if (!value->kind->parse(cell, value->In(m_row)))
                AddMistake(path, fmt::format("\"{}\" is no {}", cell, value->kind->type));
            // Values are numbered by their place in the layout. One whose cell couldn't be parsed
            // counts as filled, too.
            m_isFilled[value - m_source.layout.values.data()] = true;
            return;
        }
        List<std::string> parts = PartsOf(path);
        // A semicolon separates entries that have parts themselves, a comma single values. With
        // two values to an entry, "a,1;b,2" for aReward gives "a,1" to aReward[0] and "b,2" to
        // aReward[1], and Fill splits these again. Parts without an entry keep what the row had.
        char separator = Find(parts[0]) ? ',' : ';';
        for (std::size_t at = 0; !cell.empty(); ++at) {
            std::size_t end = std::min(cell.find(separator), cell.size());
            if (at == parts.size()) return AddMistake(path, fmt::format("has more than {} entries", at));
            Fill(parts[at], Trimmed(cell.substr(0, end)));
            // At the last piece end is the cell's size, and the limit keeps the step within the
            // cell. A separator at the very end adds no entry.
            cell.remove_prefix(std::min(end + 1, cell.size()));
        }
    }

    // A language without text takes the English one.
    void FillLanguages() {
        const List<RowValue>& values = m_source.layout.values;
        for (std::size_t english = 0; english < values.size(); ++english) {
            if (!values[english].path.ends_with("[EN]") || !m_isFilled[english]) continue;
            // Needs the languages side by side in the order of eLanguage: going back from the
            // English text by the number of EN leads to the first of them.
            std::size_t first = english - static_cast<std::size_t>(eLanguage::EN);
            auto text = *static_cast<std::string_view*>(values[english].In(m_row));
            for (std::size_t i = first; i < first + LanguageCount; ++i) {
                auto& translated = *static_cast<std::string_view*>(values[i].In(m_row));
                if (!m_isFilled[i])
                    translated = text;
                else if (Placeholders(translated) != Placeholders(text))
                    AddMistake(values[i].path, "has other placeholders than the English text");
            }
        }
    }

    const RowValue* Find(std::string_view path) const {
        const List<RowValue>& values = m_source.layout.values;
        auto found = std::ranges::find(values, path, &RowValue::path);
        return found == values.end() ? nullptr : &*found;
    }

    // One step below a path: aReward has aReward[0], aReward[1] and so on, aReward[0] has aReward[0].Code.
    List<std::string> PartsOf(std::string_view path) const {
        List<std::string> parts;
        for (const RowValue& value : m_source.layout.values) {
            if (value.path.size() <= path.size() || !value.path.starts_with(path)) continue;
            // Keeps a value such as aRewardCount from passing for a part of aReward. The value
            // aReward[0].Code is cut before its dot, to aReward[0], which is taken once however
            // many values share it.
            if (value.path[path.size()] != '[' && value.path[path.size()] != '.') continue;
            std::string part = value.path.substr(0, value.path.find_first_of("[.", path.size() + 1));
            if (!parts.Contains(part)) parts.push_back(std::move(part));
        }
        return parts;
    }

    void AddMistake(std::string_view column, std::string_view what) {
        m_mistakes.push_back(Mistake(Place(), column, what));
    }
    std::string Place() const { return fmt::format("{}:{}", m_file, m_line); }

    TableSource& m_source;
    std::string_view m_file;
    List<std::string>& m_mistakes;
    List<std::string> m_columns; // empty for one that can't be read
    int m_line = 1;
    void* m_row = nullptr;
    std::vector<bool> m_isFilled; // by value
};

}

TableSource ReadSource(const TableInfo& table, const std::map<std::string, std::string>& files,
                       List<std::string>& mistakes) {
    TableSource source{&table, table.layout(), {}, std::make_shared<std::deque<std::string>>()};
    for (auto& [name, text] : files) SourceReader(source, name, mistakes).Read(text);
    return source;
}

std::string TableSource::Bytes() const {
    TableWriter writer;
    for (const SourceRow& row : rows) layout.Write(writer, row.values.get());
    return writer.Bytes();
}

std::string Mistake(std::string_view place, std::string_view column, std::string_view what) {
    return fmt::format("{}: {}{}{}", place, column, column.empty() ? "" : ": ", what);
}
