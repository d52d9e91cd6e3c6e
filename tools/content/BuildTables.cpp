#include "content/BuildTables.h"

#include "content/References.h"
#include "data/CSVParser.h"
#include "data/ControlTbl.h"
#include "platform/assets/Asset.h"
#include "platform/assets/Files.h"

static constexpr std::string_view ControlData = "ControlData";

// A text of settings, which the game reads as it is.
static void CheckControlData(std::string_view text, List<std::string>& mistakes) {
    CSVParser lines(text);
    try {
        ControlTbl::Read(lines);
    } catch (const std::runtime_error& fault) {
        mistakes.push_back(fmt::format("{}.tsv:2: {}", ControlData, fault.what()));
    }
}

BuiltTables BuildTables(const std::filesystem::path& folder) {
    std::map<std::string, std::string> texts;
    for (auto& file : std::filesystem::directory_iterator(folder))
        if (file.path().extension() == ".tsv")
            texts[file.path().stem().string()] = TextAsset("", ReadFile(file.path()).value_or("")).Text();

    BuiltTables built;
    if (auto control = texts.extract(std::string(ControlData))) {
        CheckControlData(control.mapped(), built.mistakes);
        built.files[fmt::format("{}.txt", ControlData)] = control.mapped();
    }

    List<TableSource> tables;
    for (const TableInfo& table : DataTblMgr::AllTables()) {
        auto text = texts.extract(std::string(table.name));
        tables.push_back(ReadSource(table, text ? text.mapped() : "", built.mistakes));
        built.files[table.Asset() + ".bytes"] = tables.back().Bytes();
    }
    for (auto& [name, text] : texts)
        built.mistakes.push_back(fmt::format("{}.tsv: there is no such table", name));

    CheckReferences(tables, built.mistakes);
    return built;
}
