#include "support/WindowTest.h"

#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "platform/app/Folders.h"

WindowTest::WindowTest() {
    const std::filesystem::path content = BUILT_CONTENT;
    Folders::SetBuiltIn(content / "builtin");
    for (auto& file : std::filesystem::directory_iterator(content / "bundles"))
        if (file.path().extension() == ".archive")
            ResourceMgr::AddBundle(file.path().stem().string(),
                                   OpenBundleFile(file.path().stem().string(), file.path()));
    Copy(Assets::Load("Prefabs/UI/Interface"));
}
