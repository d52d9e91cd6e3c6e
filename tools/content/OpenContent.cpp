/*
 * Makes the built content usable without starting the game: it registers the archives in the
 * bundles folder, loads the tables asked for, copies the interface prefab and sets Main idle. A
 * missing bundles folder raises before anything is set up.
 */
#include "content/OpenContent.h"

#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "game/Main.h"
#include "platform/app/Folders.h"

static void AddBundles(const std::filesystem::path& folder) {
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        if (file.path().extension() != ".archive") continue;
        // The bundle is named after the file in small letters: UI.archive becomes ui.
        std::string name = ToLower(file.path().stem().string());
        ResourceMgr::AddBundle(name, OpenBundleFile(name, file.path()));
    }
}

static bool IsText(const TableInfo& table) {
    return table.name == "StringData" || table.name == "TutorialStrData";
}

void OpenContent(const std::filesystem::path& built, Tables tables) {
    if (!std::filesystem::exists(built / "bundles"))
        throw std::runtime_error(
            fmt::format("There is no content in {}. Start ./play once, which prepares it.", built.string()));
    Folders::SetBuiltIn(built / "builtin");
    AddBundles(built / "bundles");
    for (const TableInfo& table : DataTblMgr::AllTables())
        if (tables == Tables::All || IsText(table)) table.Load();
    Copy(Assets::Load("Prefabs/UI/Interface"));
    Main::MakeIdle();
}
