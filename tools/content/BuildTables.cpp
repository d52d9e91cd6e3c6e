/*
 * Reads the table sources, turns each known table into bytes on all cores, and then checks the
 * tables against each other and against the bundles. Mistakes are gathered along the way instead
 * of ending the work at the first one.
 */
#include "content/BuildTables.h"

#include "content/AtOnce.h"
#include "content/References.h"
#include "content/Sources.h"
#include "data/CSVParser.h"
#include "data/ControlTbl.h"
#include "platform/assets/Asset.h"
#include "platform/assets/Files.h"

static constexpr std::string_view ControlData = "ControlData";

// A text of settings, which the game reads as it is.
static void CheckControlData(std::string_view text, List<std::string>& mistakes) {
    // What is read is thrown away; only the fault counts, and reading ends at the first.
    CSVParser lines(text);
    try {
        ControlTbl::Read(lines);
    } catch (const std::runtime_error& fault) {
        mistakes.push_back(fmt::format("{}.tsv:2: {}", ControlData, fault.what()));
    }
}

using Texts = std::map<std::string, std::string>; // by the names of their files

// By table: each has a file of its own or a folder of them.
static std::map<std::string, Texts> ReadFiles(const std::filesystem::path& folder) {
    std::map<std::string, Texts> tables;
    for (const std::filesystem::path& table : FilesIn(folder)) {
        // Naming the table here already makes an entry for it, which stays empty when the file
        // isn't a .tsv. A file in a folder is kept under a name such as "Unit/First.tsv", which
        // mistakes can show.
        auto read = [&, &files = tables[table.stem().string()]](const std::filesystem::path& file) {
            if (file.extension() == ".tsv")
                files[file.lexically_relative(folder).generic_string()] =
                    TextAsset("", ReadFile(file).value_or("")).Text();
        };
        if (is_directory(table))
            std::ranges::for_each(FilesIn(table), read);
        else
            read(table);
    }
    return tables;
}

BuiltTables BuildTables(const std::filesystem::path& folder) {
    std::map<std::string, Texts> sources = ReadFiles(folder);
    // Takes the texts out and leaves the entry empty, so what still has texts at the end belongs
    // to no known table.
    auto take = [&](std::string_view table) { return std::exchange(sources[std::string(table)], {}); };
    BuiltTables built;
    for (auto& [file, text] : take(ControlData)) {
        CheckControlData(text, built.mistakes);
        built.files[fmt::format("{}.txt", ControlData)] = text;
    }

    // All that one thread needs and writes for a table. As no two share one, they need no lock,
    // and the mistakes are joined afterwards in the order of the tables.
    struct Table {
        const TableInfo& info;
        Texts texts;
        TableSource source = {};
        std::string bytes = {};
        List<std::string> mistakes = {};
    };
    List<Table> read;
    for (const TableInfo& table : DataTblMgr::AllTables()) read.push_back({table, take(table.name)});
    ForEachAtOnce(read, [](Table& table) {
        table.source = ReadSource(table.info, table.texts, table.mistakes);
        table.bytes = table.source.Bytes();
    });
    List<TableSource> tables;
    for (Table& table : read) {
        tables.push_back(std::move(table.source));
        built.files[table.info.Asset() + ".bytes"] = std::move(table.bytes);
        std::ranges::move(table.mistakes, std::back_inserter(built.mistakes));
    }
    for (auto& [name, files] : sources)
        if (!files.empty())
            built.mistakes.push_back(fmt::format("{}: there is no such table", files.begin()->first));

    // Comes last, since it needs all tables read. The bundles lie beside the folder of the tables.
    CheckReferences(tables, folder.parent_path() / "bundles", built.mistakes);
    return built;
}
