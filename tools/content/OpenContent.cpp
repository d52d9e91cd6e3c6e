#include "content/OpenContent.h"

#include "core/Main.h"
#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "platform/app/Folders.h"

static void AddBundles(const std::filesystem::path& folder) {
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        if (file.path().extension() != ".archive") continue;
        std::string name = ToLower(file.path().stem().string());
        ResourceMgr::AddBundle(name, OpenBundleFile(name, file.path()));
    }
}

void OpenContent(const std::filesystem::path& built) {
    Folders::SetBuiltIn(built / "builtin");
    AddBundles(built / "bundles");
    auto tables = DataTblMgr::AllTables();
    std::ranges::find(tables, "StringData", &TableInfo::name)->Load();
    Copy(Assets::Load("Prefabs/UI/Interface"));
    Main::MakeIdle();
}
