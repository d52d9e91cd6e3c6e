#include "content/OpenContent.h"

#include "core/Main.h"
#include "core/resources/ResourceMgr.h"
#include "data/ControlTbl.h"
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
    ControlTbl::Load("ControlData");
    auto tables = DataTblMgr::AllTables();
    for (std::string_view texts : {"StringData", "TutorialStrData"})
        std::ranges::find(tables, texts, &TableInfo::name)->Load();
    Copy(Assets::Load("Prefabs/UI/Interface"));
    Main::MakeIdle();
}
