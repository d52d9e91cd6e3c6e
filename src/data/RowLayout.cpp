/*
 * Reads and writes a row value by value, in the order of the layout, through the functions of each
 * value's kind.
 */
#include "data/RowLayout.h"

void RowLayout::Read(TableReader& reader, void* row) const {
    // Declared outside the try block so that the handler still knows which value failed and can
    // put its path before the fault.
    const RowValue* value = values.data();
    try {
        for (const RowValue* end = value + values.size(); value != end; ++value)
            value->kind->read(reader, value->In(row));
    } catch (const BrokenTable& fault) { throw BrokenTable(fmt::format("{} {}", value->path, fault.what())); }
}

void RowLayout::Write(TableWriter& writer, const void* row) const {
    for (const RowValue& value : values) value.kind->write(writer, value.In(row));
}

std::string RowLister::EntryPath(const std::string& path, std::size_t entry, std::size_t count) {
    // The length alone decides: an array with as many entries as there are languages is labelled
    // by language, others by number.
    if (count == LanguageCount) return fmt::format("{}[{}]", path, NameOf(static_cast<eLanguage>(entry)));
    return fmt::format("{}[{}]", path, entry);
}
